import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Wraps the whole app: gestures are recognised only inside this component. */
export const GestureRoot = GestureHandlerRootView;
