/*
 * Starts the table as a web page once the fonts are loaded, and puts the store, the message
 * dispatch and the event bus on the global `H`, so that a script in the page can drive it.
 */
import '@expo/metro-runtime';
import { TablePage } from '@app/gallery/TablePage';
import { rootStore } from '@app/store/rootStore';
import { loadScreenFonts } from '@app/ui/fonts';
import { uiEventEmitter } from '@platform/core/eventBus';
import { AppRegistry } from 'react-native';
import { Provider } from 'react-redux';
import { processGameTableMessages } from '../protocol/dispatch';
Object.assign(globalThis, { H: { rootStore, feed: processGameTableMessages, bus: uiEventEmitter } });
loadScreenFonts().then(() => {
  AppRegistry.registerComponent('H', () => () => <Provider store={rootStore}><TablePage /></Provider>);
  AppRegistry.runApplication('H', { rootTag: document.getElementById('root') });
});
