import { startApp } from './start-app';

/** Demo builds open the gallery of all elements under /gallery; everything else is the app itself. */
if (location.pathname.startsWith('/gallery')) void import('./shell/gallery/main');
else startApp();
