import './shell/device/demo/demo-phone';

/** Demo builds open the gallery of all elements under /gallery; everything else is the app itself. */
if (location.pathname.startsWith('/gallery')) void import('./shell/gallery/main');
else void import('./main');
