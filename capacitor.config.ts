import type { CapacitorConfig } from '@capacitor/cli';

/** What the native shell's own tool wraps, after `npm run build`. */
const config: CapacitorConfig = {
  appId: 'com.example.tarnfold.member',
  appName: 'Tarnfold',
  webDir: 'dist/app',
  plugins: {
    SplashScreen: { launchAutoHide: false },
    PushNotifications: { presentationOptions: ['badge', 'sound', 'alert'] },
  },
};

export default config;
