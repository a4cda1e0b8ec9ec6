/** No-op: on a phone the system starts the registered component. */
export function run(_name: string): void {}
