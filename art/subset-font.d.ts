declare module 'subset-font' {
  /** The face with these letters only. */
  export default function subsetFont(
    face: Buffer,
    letters: string,
    options: { targetFormat: 'sfnt' },
  ): Promise<Buffer>;
}
