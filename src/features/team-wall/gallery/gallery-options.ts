/** What an open gallery shows. */
export interface GalleryOptions {
  imageIds: readonly number[];
  /** Without one all pictures show at once. */
  currentImageId?: number;
  /** The picture was chosen among all of them, and leads back to them. */
  isOpenedFromGallery: boolean;
  useGlobalImagesEndpoint?: boolean;
}
