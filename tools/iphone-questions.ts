import type { Texts } from './translations.ts';

const place: Texts = {
  cs: 'Aplikace vám ukáže kluby ve vašem okolí.',
  de: 'Die App zeigt Ihnen die Vereine in Ihrer Nähe.',
  en: 'The app shows the clubs near you.',
  pl: 'Aplikacja pokaże kluby w Twojej okolicy.',
  ru: 'Приложение покажет клубы рядом с вами.',
  sk: 'Aplikácia vám ukáže kluby vo vašom okolí.',
  sl: 'Aplikacija vam pokaže klube v vaši bližini.',
};

/** Why an iPhone is to let the app use something. It says so when it asks, and ends an app that gives no reason. */
export const IPHONE_QUESTIONS: Record<string, Texts> = {
  NSCameraUsageDescription: {
    cs: 'Můžete přidávat fotky k příspěvkům, do formulářů a k profilu a naskenovat QR kód svého klubu.',
    de: 'Sie können Fotos zu Beiträgen, Formularen und Ihrem Profil hinzufügen und den QR-Code Ihres Vereins scannen.',
    en: 'You can add photos to posts, forms and your profile, and scan the QR code of your club.',
    pl: 'Możesz dodawać zdjęcia do wpisów, formularzy i profilu oraz zeskanować kod QR swojego klubu.',
    ru: 'Вы сможете добавлять фото к записям, в формы и профиль, а также сканировать QR-код своего клуба.',
    sk: 'Môžete pridávať fotky k príspevkom, do formulárov a k profilu a naskenovať QR kód svojho klubu.',
    sl: 'Objavam, obrazcem in svojemu profilu lahko dodate fotografije ter skenirate kodo QR svojega kluba.',
  },
  // The dialog for files records videos, too.
  NSMicrophoneUsageDescription: {
    cs: 'Videa, která natočíte, budou mít zvuk.',
    de: 'Videos, die Sie aufnehmen, haben dann Ton.',
    en: 'Videos that you record have sound.',
    pl: 'Nagrane przez Ciebie filmy będą miały dźwięk.',
    ru: 'У снятых вами видео будет звук.',
    sk: 'Videá, ktoré nakrútite, budú mať zvuk.',
    sl: 'Videoposnetki, ki jih posnamete, bodo imeli zvok.',
  },
  NSPhotoLibraryUsageDescription: {
    cs: 'Můžete přidávat fotky k příspěvkům, do formulářů a k profilu.',
    de: 'Sie können Fotos zu Beiträgen, Formularen und Ihrem Profil hinzufügen.',
    en: 'You can add photos to posts, forms and your profile.',
    pl: 'Możesz dodawać zdjęcia do wpisów, formularzy i profilu.',
    ru: 'Вы сможете добавлять фото к записям, в формы и профиль.',
    sk: 'Môžete pridávať fotky k príspevkom, do formulárov a k profilu.',
    sl: 'Objavam, obrazcem in svojemu profilu lahko dodate fotografije.',
  },
  NSPhotoLibraryAddUsageDescription: {
    cs: 'Můžete si ukládat obrázky z aplikace.',
    de: 'Sie können Bilder aus der App speichern.',
    en: 'You can keep pictures from the app.',
    pl: 'Możesz zapisywać zdjęcia z aplikacji.',
    ru: 'Вы сможете сохранять изображения из приложения.',
    sk: 'Môžete si ukladať obrázky z aplikácie.',
    sl: 'Slike iz aplikacije lahko shranite.',
  },
  NSLocationWhenInUseUsageDescription: place,
  NSLocationAlwaysAndWhenInUseUsageDescription: place,
};
