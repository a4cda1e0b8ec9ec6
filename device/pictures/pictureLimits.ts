export interface PictureLimits {
  maxWidth: number;
  maxHeight: number;
  /** "JPEG", "PNG" or "WEBP". */
  format: string;
  /** From 0 (smallest file) to 100 (best quality). */
  quality: number;
}

interface Size {
  width: number;
  height: number;
}

/** Returns the largest size within the limits that keeps the proportions. Never enlarges a picture. */
export function sizeWithin({ maxWidth, maxHeight }: PictureLimits, { width, height }: Size): Size {
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}
