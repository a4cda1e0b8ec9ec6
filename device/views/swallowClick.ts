/** Only browsers click what a drag lets go of. */
export function swallowClick(): void {}
