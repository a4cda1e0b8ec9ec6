/*
 * Replaces a subtree that throws while rendering, so that the rest of the app stays mounted. React
 * first calls `getDerivedStateFromError`, whose flag makes `render` choose the replacement, and
 * then `componentDidCatch`, which logs. The flag is not set back here, so the children return only
 * when the boundary is mounted anew, for example with another key.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorType, EVENT_CONSTANTS } from '../constants';
import { onError } from '../log';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Button } from './Button';
import { Icon } from './Icon';
import { Card, RootContainer } from './layout';
import { Text } from './Text';

export interface ErrorBoundaryProps {
  children?: ReactNode;
  /** Called by the "Go Back" button, which appears after an error. */
  onBackPress?: () => void;
  /** Shown after an error if there is no `onBackPress`. */
  fallback?: ReactNode;
}

/**
 * Catches render errors of its children, logs them, and shows an error page or `fallback` instead.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  /**
   * Logging is a side effect, so it belongs here and not in the static method, which must stay
   * pure. Errors from event handlers or promises don't arrive here.
   */
  override componentDidCatch(error: Error): void {
    onError(error, EVENT_CONSTANTS.UI_ERROR, ErrorType.FATAL);
  }

  override render(): ReactNode {
    const { children, onBackPress, fallback } = this.props;
    if (!this.state.hasError) {
      return children;
    }
    // `onBackPress` wins if both are given.
    return onBackPress ? <DefaultFallback onBackPress={onBackPress} /> : fallback;
  }
}

/**
 * A function component, because the class above can't call the `useTheme` hook.
 */
export function DefaultFallback({ onBackPress }: { onBackPress: () => void }) {
  const { icons } = useTheme();
  return (
    <RootContainer style={styles.root}>
      <Card style={styles.card}>
        <View style={styles.message}>
          <Icon src={icons.error} variant="xl" />
          <Text role="alert">Something went wrong.</Text>
        </View>
        <Button onPress={onBackPress} title="Go Back" />
      </Card>
    </RootContainer>
  );
}

const styles = StyleSheet.create({
  root: { justifyContent: 'center' },
  card: { gap: responsivePX(16), marginHorizontal: responsivePX(16) },
  message: { alignItems: 'center', gap: responsivePX(8) },
});
