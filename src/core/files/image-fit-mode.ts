/** How the gateway brings a picture to the asked size; the values are names of query parameters. */
export enum ImageFitMode {
  resize = 'resize',
  fitCanvas = 'fit_canvas',
  fit = 'fit',
  border = 'border',
}
