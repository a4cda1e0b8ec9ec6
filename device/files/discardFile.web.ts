/** Releases the object URL of a chosen file, so that the browser can free its memory. */
export function discardFile(uri: string): void {
  URL.revokeObjectURL(uri);
}

/** No-op: the browser releases all object URLs when the page closes. */
export function discardLeftovers(): void {}
