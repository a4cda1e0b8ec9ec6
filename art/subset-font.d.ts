declare module 'subset-font' {
  /** Returns the font with only these letters. */
  export default function subsetFont(
    font: Buffer,
    letters: string,
    options: { targetFormat: 'sfnt' },
  ): Promise<Buffer>;
}
