/*
 * Asks whether to stop the search for an opponent. Cancelling calls the handler that came with the
 * dialog and then closes it through the store, while the other button and the backdrop only call
 * onClose and leave the search alone.
 */
import { lobbyImages } from '@app/assets/images';
import { DEFAULT, LOBBY } from '@app/config/texts';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogProps, updateDialogAction } from '@app/store/dialogs';
import { Button } from '@app/ui/Button';
import { ModalContainer } from '@app/ui/dialogs/ModalContainer';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';

export default function CancelSearch({ onClose, info }: LobbyDialogProps<'CANCEL_SEARCH'>) {
  // The handler is optional, and the dialog closes even without one. The handler runs first, while
  // this dialog is still the current one.
  const cancel = () => {
    info.handleMatchmakingClose?.('CANCEL_SEARCH');
    updateDialogAction(MODAL_TYPE.NONE, {});
  };
  // Shared by both buttons, so they keep the same size and text size.
  const button = { fontSize: 16, height: normalize(48), style: { width: normalize(300) } };
  return (
    <ModalContainer
      onBackdropPress={onClose}
      containerStyle={{ backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg }}
    >
      <Column gravity="center" gap={normalize(16)} padding={normalize(24)}>
        <Image source={lobbyImages.cancelSearch} width={normalize(70)} height={normalize(70)} />
        <Text fontSize={20} weight="semibold" textAlign="center">
          {LOBBY.cancelSearch}
        </Text>
        <Button
          {...button}
          type="WHITE"
          textColor={COLORS.Night100}
          text={DEFAULT.cancel}
          onPress={cancel}
        />
        <Button {...button} text={LOBBY.keepSearching} onPress={onClose} />
      </Column>
    </ModalContainer>
  );
}
