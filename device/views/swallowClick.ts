/** No-op: only browsers send a click at the end of a drag. */
export function swallowClick(): void {}
