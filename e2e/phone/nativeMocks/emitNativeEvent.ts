/** Sends an event to the running app, as native modules do. */
export function emitNativeEvent(event: string, content?: unknown): void {
  const { DeviceEventEmitter } = require('react-native') as typeof import('react-native');
  DeviceEventEmitter.emit(event, content);
}
