/**
 * The scripts that tell people from robots: the one that the app asks for, and the folders from which it loads the rest.
 * The page's security policy admits no other foreign script.
 */
export const captchaSettings = {
  scriptUrl: 'https://www.recaptcha.net/recaptcha/api.js',
  scriptFolders: ['https://www.recaptcha.net/recaptcha/', 'https://www.gstatic.com/recaptcha/'],
};
