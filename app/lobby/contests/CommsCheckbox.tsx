/*
 * Shows a checkbox whose state is the stored value `zorvakUpdates`. A press saves the opposite
 * value, reports it to analytics and passes it to `setContestMessages`. The tick follows the
 * stored value rather than a local copy.
 */
import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { zorvakUpdates } from '@app/store/asyncStorageStore';
import { useStored } from '@app/store/storedValue';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { normalize } from '@platform/core/screen';
import { debouncedFuntion } from '@platform/core/utils/presses';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { MixpanelEvents } from '../events';
import { setContestMessages } from './contestMessages';

const DOUBLE_PRESS_MS = 250;

/** Turns WhatsApp messages about contests on and off. */
export function CommsCheckbox() {
  const isEnabled = useStored(zorvakUpdates);
  // The state initializer runs once, so one debounced function serves all renders. A new one for
  // each render would know nothing of the press before it. Because the closure is that old, the
  // new status comes in as an argument instead of being read from `isEnabled`.
  const [toggle] = useState(() =>
    debouncedFuntion((status: boolean) => {
      // Not awaited, so the two calls below don't depend on how the save ends.
      void zorvakUpdates.save(status);
      mixpanelEvent(MixpanelEvents.CONTEST_COMMS_STATUS_CHANGE, { status });
      setContestMessages(status);
    }, DOUBLE_PRESS_MS),
  );
  return (
    <TouchableView
      accessibilityRole="checkbox"
      accessibilityLabel="Send me updates on WhatsApp"
      aria-checked={isEnabled}
      activeOpacity={0.8}
      onPress={() => toggle(!isEnabled)}
      style={styles.row}
    >
      <Image
        source={isEnabled ? lobbyImages.checkedCheckbox : lobbyImages.uncheckedCheckbox}
        width={normalize(20)}
        height={normalize(20)}
      />
      <Text color="#A0A3AE" style={styles.text}>
        Send me updates on{' '}
      </Text>
      <Image source={lobbyImages.whatsappLogo} width={normalize(18)} height={normalize(18)} />
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: normalize(12),
  },
  text: { marginLeft: normalize(8), marginRight: normalize(4) },
});
