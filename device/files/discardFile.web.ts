/** Lets go of a file that the user has handed to the page. */
export function discardFile(address: string): void {
  URL.revokeObjectURL(address);
}

/** With the page goes all that it was handed. */
export function discardLeftovers(): void {}
