// Baseline for the app's loading time: one screen with one button, whose label comes from the
// server. Uses the same libraries as the app's start, each for one simple task.
import 'expo';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo from '@react-native-community/netinfo';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import axios from 'axios';
import axiosRetry from 'axios-retry';
import { LinearGradient } from 'expo-linear-gradient';
import { Reader } from 'protobufjs/minimal';
import { AppRegistry, Pressable, StyleSheet, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider, useSelector } from 'react-redux';
import { applyMiddleware, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, call, put } from 'redux-saga/effects';

/**
 * The label stays empty until the server's greeting arrives, and as long as it is empty `Screen`
 * shows no button.
 */
interface State {
  label: string;
}

const sagas = createSagaMiddleware();
/**
 * The reducer looks only at `label`, not at the action's type. Redux's own start action has no
 * label, so it leaves the state at `{ label: '' }`, while `{ type: 'GREETED', label: 'Hi' }` turns
 * it into `{ label: 'Hi' }`.
 */
const store = legacy_createStore(
  (state: State = { label: '' }, action: { type: string; label?: string }) =>
    action.label ? { label: action.label } : state,
  applyMiddleware(sagas),
);
const Stack = createStackNavigator();
const Drawer = createDrawerNavigator();
const Tab = createBottomTabNavigator();
const styles = StyleSheet.create({ text: { fontFamily: 'Poppins', color: '#ffffff' } });
const screenOptions = { headerShown: false };

// Adds the retry interceptors to the shared axios instance, so the request in `greet` passes
// through them.
axiosRetry(axios);
NetInfo.addEventListener(() => {});

/**
 * Loading alone doesn't make the font usable. `greet` must also add it to `document.fonts`, under
 * the family name that `styles.text` refers to.
 */
const loadFont = () => new FontFace('Poppins', `url(${Poppins_400Regular})`).load();

function* greet() {
  // Starts the three calls at the same time and waits until the last is done. The results come in
  // the order of the calls, and the stored value is read but not used. If one call fails, `greet`
  // stops here and the button never appears.
  const [font, { data }]: [FontFace, { data: ArrayBuffer }] = yield all([
    call(loadFont),
    call(axios.get, '/greeting.bin', { responseType: 'arraybuffer' }),
    call(AsyncStorage.getItem, 'preference:USER_ID'),
  ]);
  document.fonts.add(font);
  const reader = Reader.create(new Uint8Array(data));
  // Steps over the field's tag, which protobuf writes before the value. `string` then reads a
  // length and that many bytes: from 0a 02 48 69 the tag takes 0a, and the label becomes "Hi".
  reader.uint32();
  const label = reader.string();
  yield put({ type: 'GREETED', label });
}

function Screen() {
  const label = useSelector((state: State) => state.label);
  return (
    <LinearGradient colors={['#2E1A4B', '#1C0F33']}>
      <Text style={styles.text}>Bare page</Text>
      {label !== '' && (
        <Pressable accessibilityRole="button" accessibilityLabel={label}>
          <Text style={styles.text}>{label}</Text>
        </Pressable>
      )}
    </LinearGradient>
  );
}

const Tabs = () => (
  <Tab.Navigator screenOptions={screenOptions}>
    <Tab.Screen name="Screen" component={Screen} />
  </Tab.Navigator>
);

const Home = () => (
  <Drawer.Navigator screenOptions={screenOptions}>
    <Drawer.Screen name="Tabs" component={Tabs} />
  </Drawer.Navigator>
);

const App = () => (
  <Provider store={store}>
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator screenOptions={screenOptions}>
          <Stack.Screen name="Home" component={Home} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </Provider>
);

// A saga can run only after its middleware belongs to a store, so this must follow
// `legacy_createStore`. The requests start before the first render.
sagas.run(greet);
AppRegistry.registerComponent('bare', () => App);
AppRegistry.runApplication('bare', { rootTag: document.getElementById('root') });
