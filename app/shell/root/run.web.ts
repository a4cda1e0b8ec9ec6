/*
 * Mounts the registered component in the page's `root` element.
 */
import '@device/screen/spaceKey.web';
import { AppRegistry } from 'react-native';

export function run(name: string): void {
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
