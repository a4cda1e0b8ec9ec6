import 'expo';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { AppRegistry, Pressable, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

const Stack = createStackNavigator();
const Drawer = createDrawerNavigator();
const Tab = createBottomTabNavigator();
const store = legacy_createStore(() => ({}));
const screenOptions = { headerShown: false };

function Screen() {
  return (
    <View>
      <Text>Bare page</Text>
      <Pressable accessibilityRole="button" accessibilityLabel="Go on">
        <Text>Go on</Text>
      </Pressable>
    </View>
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
      <GestureHandlerRootView style={{ flex: 1 }}>
        <NavigationContainer>
          <Stack.Navigator screenOptions={screenOptions}>
            <Stack.Screen name="Home" component={Home} />
          </Stack.Navigator>
        </NavigationContainer>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  </Provider>
);

AppRegistry.registerComponent('bare', () => App);
AppRegistry.runApplication('bare', { rootTag: document.getElementById('root') });
