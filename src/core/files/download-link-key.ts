/** Marks the anchor of a running download, so that forms with changes let the page go without asking. */
export const LINK_DATASET_TYPE_KEY = 'link_dataset_type';
export const DOWNLOAD_LINK_KEY = 'downloadLink';
