import { AppRegistry, Text, View } from 'react-native';
import { createElement } from 'react';
AppRegistry.registerComponent('boardGame', () => () => createElement(View, null, createElement(Text, null, 'hi')));
AppRegistry.runApplication('boardGame', { rootTag: document.getElementById('root') });
