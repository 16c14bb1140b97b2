/** Pages of the platform's web, as paths of its link service. */
export const HELP_LINKS = {
  support: {
    home: 'support',
    calendarSync: 'support/calendar-sync',
    fis: 'support/fis',
    membersImport: 'support/members-import',
    seasonLaunch: 'support/season-launch',
    csob: 'support/csob',
    webPushNotifications: 'support/webpush-notifications',
    androidNotifications: 'support/android-notifications',
    iosNotifications: 'support/ios-notifications',
    desktopApp: 'support/desktop-app',
    appNewClub: 'support/app-new-club',
    appTutorial: 'support/app-tutorials',
  },
  web: {
    home: 'web',
    appReleaseNotes: 'web/app-release-notes',
    releaseNotes: 'web/release-notes',
    recommendation: 'web/recommendation',
    appTutorials: 'web/app-tutorials',
  },
  help: { home: 'help' },
} as const;
