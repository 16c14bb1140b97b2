/** Who has drawn the icons that clubs choose from. The control that offers them names him. */
export const iconLibrarySettings = {
  name: 'Streamline Icons',
  url: 'https://icons.example.com',
};
