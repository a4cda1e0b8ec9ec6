export interface PictureLimits {
  maxWidth: number;
  maxHeight: number;
  /** "JPEG", "PNG" or "WEBP". */
  format: string;
  /** 0 to 100. */
  quality: number;
}

interface Size {
  width: number;
  height: number;
}

/** As large as the limits allow, in the picture's own shape, and never larger than it is. */
export function sizeWithin({ maxWidth, maxHeight }: PictureLimits, { width, height }: Size): Size {
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}
