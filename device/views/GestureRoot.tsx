import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Goes round the whole app, so that gestures are recognised everywhere in it. */
export const GestureRoot = GestureHandlerRootView;
