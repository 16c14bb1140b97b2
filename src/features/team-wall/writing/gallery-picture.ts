/** A picture of a gallery that is being put together. */
export interface GalleryPicture {
  /** Of the stored image. */
  id: number;
  name: string;
  filename: string;
  description?: string | null;
  /** Only of one that was picked just now. */
  file?: File;
}
