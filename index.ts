// Makes `import()` work, which loads a screen's code when the screen first opens.
import 'expo';
import { MyApp } from '@app/shell/root/MyApp';
import { run } from '@app/shell/root/run';
import { AppRegistry } from 'react-native';

const NAME = 'boardGame';

AppRegistry.registerComponent(NAME, () => MyApp);
run(NAME);
