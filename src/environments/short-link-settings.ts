/** How the links are written that open the app from outside. They must equal the settings of the platform's link generator. */
export const shortLinkSettings = {
  /** 64 characters, each once. */
  alphabet: 'jiF7JmZ6KcEun5pV8BqDvQ/wo-f4zHlbXT9gAaGCyNWtkUdIhxRO1LP3SM0sYer2',
  /** 32 characters of the alphabet. */
  key: 'DyfePULd8CvgiaoSYOS0DJzWxhAkEiET',
  checksumSalt: 'h62f69p48q5t7upwdle74rkx0',
  /** The app's own scheme and that of the custom-branded build. */
  urlSchemes: ['tarnfold', 'tarnfold-custom'],
};
