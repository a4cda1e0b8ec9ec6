/*
 * Fills the space of failed content with an icon, a message and, if the caller can retry, a
 * button. Showing it is reported to analytics, and so is each press on Retry, with the same flow
 * name.
 */
import { lobbyImages } from '@app/assets/images';
import { cleverTapEvent, mixpanelEvent, trackInBothServices } from '@app/config/analytics';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BouncyButton } from './BouncyButton';
import { CleverTapEvents, MixpanelEvents } from './events';
import { Image } from './Image';
import { Text } from './Text';
import { COLORS, DEFAULT_LOBBY_THEME } from './theme';

interface ErrorViewProps {
  message?: string;
  /** Called by the Retry button. Without this function there is no button. */
  retry?: () => void;
  containerStyles?: StyleProp<ViewStyle>;
  /** Factor by which all sizes are multiplied. */
  relativeSize?: number;
  /** Name of the place where the error happened, for analytics. */
  flowName?: string;
}

/** Replaces content that failed to load. */
export function ErrorView({
  message,
  retry,
  containerStyles,
  relativeSize = 1,
  flowName = 'NA',
}: ErrorViewProps) {
  // Runs on mount and when the flow name changes, so a new message or size doesn't count as
  // another error.
  useEffect(() => {
    trackInBothServices('ERROR_VIEW', { flowName });
  }, [flowName]);

  const press = () => {
    // The retry starts before the events are sent; if it throws, neither event is sent.
    retry?.();
    mixpanelEvent(MixpanelEvents.MPF_ERROR_VIEW_RETRY, { flowName });
    cleverTapEvent(CleverTapEvents.CT_ERROR_RETRY, { flowName });
  };
  // Scales before normalizing: at a `relativeSize` of 0.5, `size(60)` is `normalize(30)`.
  const size = (units: number) => normalize(units * relativeSize);
  // `as const` keeps the literal types, which would otherwise widen to `string`. The message and
  // the button's text share this look.
  const label = { weight: 'semibold', fontSize: 15 * relativeSize, textAlign: 'center' } as const;

  return (
    <View style={[styles.block, { gap: size(6) }, containerStyles]}>
      <Image source={lobbyImages.exclamation} width={size(60)} height={size(60)} />
      <Text
        {...label}
        role="alert"
        color={COLORS.White}
        style={{ marginTop: size(8), marginBottom: size(6) }}
      >
        {message ?? `We ran into an issue.${retry ? '\nPlease Retry' : ''}`}
      </Text>
      {retry && (
        <BouncyButton
          buttonType="GREEN_WHITE"
          onPress={press}
          accessibilityLabel="Retry"
          style={{ minHeight: size(42) }}
        >
          <Text {...label}>Retry</Text>
        </BouncyButton>
      )}
    </View>
  );
}

/**
 * The percentage in `paddingTop` is measured against the parent's width, not its height.
 */
const styles = StyleSheet.create({
  block: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    paddingTop: '40%',
    backgroundColor: DEFAULT_LOBBY_THEME.lobby.main_lobby_background,
  },
});
