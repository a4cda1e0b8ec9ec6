import type { ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { AppColumn } from './AppColumn';

/** Wraps the whole app: gestures are recognised only inside this component. */
export function GestureRoot({ style, children }: ViewProps) {
  return (
    <GestureHandlerRootView style={style}>
      <AppColumn>{children}</AppColumn>
    </GestureHandlerRootView>
  );
}
