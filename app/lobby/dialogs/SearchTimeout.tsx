/*
 * Offers two ways on after a search has ended: Retry runs the callback that came with the dialog,
 * and Exit clears the dialog and returns to the home screen. `isCancelled` changes only the title
 * and the text, not the buttons.
 */
import { lobbyImages } from '@app/assets/images';
import { MATCH_MAKING } from '@app/config/texts';
import { cleanAndResetToHome } from '@app/server/closeSearchScreen';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogProps, updateDialogAction } from '@app/store/dialogs';
import { Button } from '@app/ui/Button';
import { GTPopupModal } from '@app/ui/dialogs/GTPopupModal';
import { isStillOpen } from '@app/ui/dialogs/question';
import { useAsyncPress } from '@app/ui/dialogs/useAsyncPress';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/**
 * Opens when a search has found no opponents in time. With `isCancelled`, when the search was ended
 * elsewhere, for example in another window.
 */
export default function SearchTimeout({ info }: LobbyDialogProps<'SEARCH_TIMEOUT'>) {
  // The hook wraps the callback and reports whether it is still running, which puts Retry into its
  // loading state. It also gets `info`, the object that stands for this opening of the dialog.
  const [isRetrying, retry] = useAsyncPress(info, info.onRetry);
  const { title, desc } = info.isCancelled ? MATCH_MAKING.calledOff : MATCH_MAKING.timeOut;
  const exit = () => {
    // Another dialog may have replaced this one by the time of the press. Without the check,
    // `NONE` would close that other dialog, and the player would be sent home from it.
    if (isStillOpen(info)) {
      updateDialogAction(MODAL_TYPE.NONE, {});
      cleanAndResetToHome();
    }
  };
  // Spread into both buttons, so that they keep the same height and text size.
  const button = { fontSize: 16, height: normalize(48) };
  // No `onBackdropPress` is passed, so this component does nothing on a tap beside the sheet, and
  // the player chooses one of the buttons.
  return (
    <GTPopupModal isVisible>
      <Column padding={normalize(24)}>
        <Column gravity="center">
          <Image
            source={lobbyImages.swordShield}
            width={normalize(140)}
            height={normalize(140)}
            style={{ marginVertical: normalize(16) }}
          />
          <Text
            fontSize={20}
            weight="semibold"
            textAlign="center"
            color={DEFAULT_LOBBY_THEME.lobby.match_making.title}
          >
            {title}
          </Text>
          <Text
            fontSize={12}
            lineHeight={normalize(18)}
            textAlign="center"
            color={COLORS.White7}
            style={styles.text}
          >
            {desc}
          </Text>
        </Column>
        <Button {...button} type="WHITE" textColor={COLORS.Black} text="Exit" onPress={exit} />
        <Button
          {...button}
          text="Retry"
          isLoading={isRetrying}
          onPress={retry}
          style={{ marginTop: normalize(16) }}
        />
      </Column>
    </GTPopupModal>
  );
}

const styles = StyleSheet.create({
  // At this width the line breaks between the two sentences.
  text: { maxWidth: normalize(240), marginTop: normalize(8), marginBottom: normalize(32) },
});
