/** What the script of the bot protection leaves in the page. */
export interface CaptchaService {
  ready: (callback: () => void) => void;
  execute: (siteKey: string, options: { action: string }) => PromiseLike<string>;
}

type WindowWithCaptcha = Window & { grecaptcha?: CaptchaService };

/** Adds the script to the page, once. */
export function loadCaptchaService(document: Document, scriptUrl: string): Promise<CaptchaService> {
  const window = document.defaultView as WindowWithCaptcha;
  return new Promise((resolve, reject) => {
    const handOver = (): void => {
      const service = window.grecaptcha;
      if (service) service.ready(() => resolve(service));
      else reject(new Error('The script of the bot protection has left nothing in the page.'));
    };
    if (window.grecaptcha) return handOver();
    const script = document.createElement('script');
    script.src = scriptUrl;
    script.async = true;
    script.defer = true;
    script.onload = handOver;
    script.onerror = () => {
      script.remove();
      reject(new Error('The script of the bot protection could not be loaded.'));
    };
    document.head.append(script);
  });
}
