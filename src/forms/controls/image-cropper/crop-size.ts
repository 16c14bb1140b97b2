/** A rectangle in pixels of the photo. */
export interface CropPosition {
  x1: number;
  y1: number;
  x2: number;
  y2: number;
}

export interface CropLimits {
  minWidth?: number | null;
  minHeight?: number | null;
  maxWidth?: number | null;
  maxHeight?: number | null;
}

/** Whether a crop has about as many pixels as the picture will be shown with. */
export function isCropSizeRight({ x1, y1, x2, y2 }: CropPosition, limits: CropLimits): boolean {
  const [width, height] = [x2 - x1, y2 - y1];
  return (
    width >= (limits.minWidth ?? 0) &&
    height >= (limits.minHeight ?? 0) &&
    width <= (limits.maxWidth ?? Infinity) &&
    height <= (limits.maxHeight ?? Infinity)
  );
}

/** The width divided by the height; the larger size decides. */
export function cropRatio({ minWidth, minHeight, maxWidth, maxHeight }: CropLimits): number | undefined {
  if (maxWidth && maxHeight) return maxWidth / maxHeight;
  return minWidth && minHeight ? minWidth / minHeight : undefined;
}
