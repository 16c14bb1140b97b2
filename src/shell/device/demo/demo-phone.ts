/*
 * The phone of demo builds. It plays the plugins that a browser lacks, and hands on what a test sends to the window:
 *
 *   demo:url-open   { url }       a link opens the app
 *   demo:push-token { token }     the push service knows the phone; remembered until the browser tab is closed
 *   demo:push-refused             the user wants no push messages
 *   demo:push-tap   { data }      the user taps a push message
 *   demo:scan       { content }   the camera sees a code
 *
 * What comes before the app listens waits for it. In return the phone sends "demo:exit" when the app closes itself.
 * It has to run before the first plugin is imported, so demo builds load it as a polyfill.
 */

type Listener = (event: unknown) => void;
type Method = (options?: Record<string, unknown>) => unknown;

const PUSH_TOKEN = 'demo:push-token';

class DemoPlugin {
  private readonly listeners = new Map<string, { eventName: string; listener: Listener }>();
  private readonly waiting: { eventName: string; event: unknown }[] = [];
  private lastId = 0;

  readonly methods: Record<string, Method> = {
    removeListener: (options) => this.listeners.delete(String(options?.['callbackId'])),
    removeAllListeners: () => this.listeners.clear(),
  };

  constructor(methods: Record<string, Method>) {
    Object.assign(this.methods, methods);
  }

  addListener(eventName: string, listener: Listener): string {
    const id = String(++this.lastId);
    this.listeners.set(id, { eventName, listener });
    for (const { event } of this.waiting.filter((entry) => entry.eventName === eventName)) listener(event);
    this.waiting.splice(0, Infinity, ...this.waiting.filter((entry) => entry.eventName !== eventName));
    return id;
  }

  send(eventName: string, event: unknown): void {
    const listening = [...this.listeners.values()].filter((entry) => entry.eventName === eventName);
    if (!listening.length) this.waiting.push({ eventName, event });
    for (const { listener } of listening) listener(event);
  }
}

/** The user hasn't answered yet whether they want push messages, until a test sends a token. */
const pushToken = () => sessionStorage.getItem(PUSH_TOKEN);
const hasDecided = new Promise<void>((resolve) => {
  if (pushToken()) resolve();
  for (const decision of [PUSH_TOKEN, 'demo:push-refused']) addEventListener(decision, () => resolve());
});

const plugins: Record<string, DemoPlugin> = {
  App: new DemoPlugin({ exitApp: () => dispatchEvent(new Event('demo:exit')) }),
  PushNotifications: new DemoPlugin({
    checkPermissions: () => ({ receive: pushToken() ? 'granted' : 'prompt' }),
    requestPermissions: () => hasDecided.then(() => ({ receive: pushToken() ? 'granted' : 'denied' })),
    register: () => plugins['PushNotifications'].send('registration', { value: pushToken() }),
  }),
  BarcodeScanner: new DemoPlugin({
    requestPermissions: () => ({ camera: 'granted' }),
    startScan: () => undefined,
    stopScan: () => undefined,
  }),
};

const onTestEvent = (name: string, handle: (detail: Record<string, unknown>) => void) =>
  addEventListener(name, (event) => handle((event as CustomEvent).detail));

onTestEvent('demo:url-open', ({ url }) => plugins['App'].send('appUrlOpen', { url }));
onTestEvent(PUSH_TOKEN, ({ token }) => sessionStorage.setItem(PUSH_TOKEN, String(token)));
onTestEvent('demo:push-tap', ({ data }) =>
  plugins['PushNotifications'].send('pushNotificationActionPerformed', { actionId: 'tap', notification: { data } }),
);
onTestEvent('demo:scan', ({ content }) =>
  plugins['BarcodeScanner'].send('barcodesScanned', { barcodes: [{ rawValue: content, displayValue: content }] }),
);
document.addEventListener('visibilitychange', () =>
  plugins['App'].send('appStateChange', { isActive: !document.hidden }),
);

/** The bridge through which the plugins' wrappers reach a phone. */
Object.assign(window, {
  Capacitor: {
    PluginHeaders: Object.entries(plugins).map(([name, { methods }]) => ({
      name,
      methods: [
        { name: 'addListener', rtype: 'callback' },
        ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
      ],
    })),
    nativeCallback: async (plugin: string, _: string, options: { eventName: string }, listener: Listener) =>
      plugins[plugin].addListener(options.eventName, listener),
    nativePromise: async (plugin: string, method: string, options?: Record<string, unknown>) =>
      plugins[plugin].methods[method](options),
  },
});
