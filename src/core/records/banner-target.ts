/** How a banner's link opens. */
export enum BannerTarget {
  default = 0,
  newWindow = 1,
}
