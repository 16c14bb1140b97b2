/** The shape of the slot that a banner is made for. */
export enum BannerFormat {
  wideDesktop = 0,
  wideMobile = 1,
  square = 2,
}
