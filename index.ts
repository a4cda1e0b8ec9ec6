// Makes `import()` work, by which the app loads the code of screens and dialogs later.
import 'expo';
import { MyApp } from '@app/shell/root/MyApp';
import { run } from '@app/shell/root/run';
import { AppRegistry } from 'react-native';

const NAME = 'boardGame';

AppRegistry.registerComponent(NAME, () => MyApp);
run(NAME);
