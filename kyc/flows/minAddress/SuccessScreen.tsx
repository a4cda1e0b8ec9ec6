/*
 * Shows the success message that belongs to the verified document and schedules the end of the
 * flow. The timer started on mount and the close icon share one ref holding the function that
 * cancels the pending completion, so that only one completion is left waiting.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { LoopingAnimation } from '@kyc/base/ui/LoopingAnimation';
import { RootContainer } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import { useMinPoaConfig } from '@kyc/engine/kycState';
import { trackEvent } from '@kyc/engine/trackEvent';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { completeAfter } from '../screenHooks';
import type { SuccessParent } from './NumberForm';

const SHOWN_MS = 3000;

/** Ends the identity check after 3 s, or as soon as the user presses the close icon. */
export function SuccessScreen({ successScreenParent }: { successScreenParent: SuccessParent }) {
  const { modalCloseButton } = useTheme().icons;
  const { icons, successScreenMessage } = useMinPoaConfig();
  // Undefined until the effect below has run, hence the optional call in the press handler.
  const cancelCompletion = useRef<() => void>(undefined);
  // The empty dependency list keeps a new render from starting a second timer.
  useEffect(() => {
    cancelCompletion.current = completeAfter(SHOWN_MS);
  }, []);
  // Separate from the timer, so that a changed `successScreenParent` would send the event again
  // without restarting the 3 s.
  useEffect(
    () => trackEvent('NB_VERIFY_SUCCESSFULL_SCREEN_LOADED', { successParent: successScreenParent }),
    [successScreenParent],
  );
  return (
    <RootContainer style={styles.root}>
      <LoopingAnimation source={{ uri: icons.successLottie }} style={StyleSheet.absoluteFill} />
      <Icon src={{ uri: icons.verifiedTick }} variant="xl" />
      <Text role="status" style={styles.message} variant="h2Bold">
        {successScreenMessage[successScreenParent]}
      </Text>
      <Icon
        accessibilityLabel="Close"
        onPress={() => {
          // The pending completion has to be cancelled before a new one is scheduled, or the 3 s
          // timer would still fire after the immediate one. Storing the new function lets a second
          // quick press replace the first in the same way.
          cancelCompletion.current?.();
          cancelCompletion.current = completeAfter(0);
        }}
        src={modalCloseButton}
        style={styles.close}
        variant="s"
      />
    </RootContainer>
  );
}

const styles = StyleSheet.create({
  root: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: responsivePX(16),
    paddingHorizontal: responsivePX(32),
  },
  message: { textAlign: 'center' },
  close: { position: 'absolute', top: 0, right: 0, padding: responsivePX(16) },
});
