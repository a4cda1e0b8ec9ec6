import '@expo/metro-runtime';
import { rootStore } from '@app/store/rootStore';
import { AppRegistry } from 'react-native';
import { processGameTableMessages } from '../protocol/dispatch';
import * as all from './messages';
import { showScene } from './scenes';
import { TablePage } from './TablePage';

Object.assign(globalThis, { H: { ...all, showScene, rootStore, feed: processGameTableMessages } });
const q = new URLSearchParams(location.search);
AppRegistry.registerComponent('H', () => () => (
  <TablePage
    scene={q.get('table') ?? 'four'}
    seat={q.get('seat') ?? 'g'}
    isOnTurn={q.get('turn') !== 'no'}
  />
));
AppRegistry.runApplication('H', { rootTag: document.getElementById('root') });
