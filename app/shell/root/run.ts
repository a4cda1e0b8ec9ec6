/** On a phone the system starts the registered component by itself. */
export function run(_name: string): void {}
