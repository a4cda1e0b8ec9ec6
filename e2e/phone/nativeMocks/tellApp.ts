/** Brings an event from the phone to the app that runs, as its modules do. */
export function tellApp(event: string, content?: unknown): void {
  const { DeviceEventEmitter } = require('react-native') as typeof import('react-native');
  DeviceEventEmitter.emit(event, content);
}
