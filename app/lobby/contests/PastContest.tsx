/*
 * Tells the player that a contest can't be joined any more and offers only a way out. It holds no
 * state and reads nothing about the contest, so the caller has to decide when it applies and has
 * to remove it in onClose.
 */
import { lobbyImages } from '@app/assets/images';
import { Button } from '@app/ui/Button';
import { ClosableSheet } from '@app/ui/dialogs/ClosableSheet';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Replaces the confirmation if a link or message opens a contest that is over. */
export function PastContest({ onClose }: { onClose: () => void }) {
  // The sheet and the button get the same handler, so the caller can't tell which of them closed
  // it.
  return (
    <ClosableSheet onClose={onClose}>
      <Column gravity="center">
        <Image source={lobbyImages.swordShield} width={normalize(120)} height={normalize(120)} />
        <Text fontSize={20} weight="semibold" textAlign="center" style={styles.title}>
          This contest is over
        </Text>
        <Text color={COLORS.White7} textAlign="center">
          Those that you can join now are in the lobby.
        </Text>
      </Column>
      <Button
        text="Okay"
        fontSize={16}
        height={normalize(48)}
        onPress={onClose}
        style={styles.button}
      />
    </ClosableSheet>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: normalize(12), marginBottom: normalize(4) },
  button: { marginTop: normalize(24) },
});
