/*
 * Tells the player that a contest search found nobody, and offers a way on. With offers,
 * `BottomButtons` joins one of them and closes the dialog on success; without offers, a button
 * leads to the lobby instead. The close control takes the same path to the lobby under another
 * source name. The dialog stays mounted but hidden while another screen is on top.
 */
import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { useRestrictedRoutesHook } from '@app/navigation/restrictedRoutes';
import { cleanAndResetToHome } from '@app/server/closeSearchScreen';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { Button } from '@app/ui/Button';
import { NetworkHandlingPopup } from '@app/ui/dialogs/NetworkHandlingPopup';
import { SheetClose } from '@app/ui/dialogs/SheetClose';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent, useState } from 'react';
import { MixpanelEvents } from '../../events';
import { REMATCH_BTN_SOURCE } from '../../vocabulary';
import BottomButtons from './BottomButtons';

const button = { height: normalize(48), marginTop: normalize(10) };

/** Shown if a contest has found no opponents. Offers other battles. */
export default function ContestSearchTimeout({
  info: { isInstant, upsellTemplateList = [] },
  onClose,
}: LobbyDialogProps<'CONTEST_SEARCH_TIMEOUT'>) {
  // Kept from the first render, so the lobby button does not appear or vanish if the list changes
  // while the dialog is open.
  const [hasNoOffers] = useState(upsellTemplateList.length === 0);
  // Hidden while the add-cash screen is open, and visible again when the player returns from there.
  const { currentRoute } = useRestrictedRoutesHook();
  // A missing route counts as visible. `BottomButtons` gets no `onClose` below, so going to add
  // cash does not close the dialog, and hiding it here is what clears the view.
  const isVisible = !currentRoute || currentRoute === ROUTE_NAMES.GameSearch;

  // An effect event reads the current props without being a dependency, so the effect below can
  // run on mount alone and the timeout is not reported again on later renders.
  const trackTimeout = useEffectEvent(() => {
    const upsellTileLength = upsellTemplateList.length;
    mixpanelEvent(MixpanelEvents.CONTEST_SEARCH_TIMEOUT, { upsellTileLength, isInstant });
  });
  useEffect(() => trackTimeout(), []);

  // Returns the handler for one source. The timer lets the current call finish, and with it
  // `onClose`, before the screen below is reset.
  const closeFrom = (source: string) => () => {
    mixpanelEvent(MixpanelEvents.CONTEST_SEARCH_TIMEOUT_CLOSED, { source });
    onClose();
    setTimeout(cleanAndResetToHome);
  };
  const texts = ConfigUtils.getRaraAppConfig().searchTimeout;
  // Without offers `BottomButtons` renders nothing, so the lobby button takes its place.
  return (
    <NetworkHandlingPopup
      {...describe(isInstant ? texts.instant : texts.pooling)}
      isVisible={isVisible}
      imageSource={lobbyImages.exclamation}
      showTip
      tipText="Your buy-in has not been charged"
      columnHorizontalMargin={0}
    >
      <SheetClose onPress={closeFrom('ClOSE_BTN')} />
      {hasNoOffers && (
        <Button
          text="Go to Lobby"
          fontSize={16}
          style={button}
          onPress={closeFrom('GO_TO_LOBBY')}
        />
      )}
      <BottomButtons
        upsellTemplateList={upsellTemplateList}
        source={REMATCH_BTN_SOURCE.CONTEST_SEARCH_TIMEOUT}
        containerStyle={{ marginTop: normalize(12) }}
        onSuccess={onClose}
        upsellButtonStyle={button}
      />
    </NetworkHandlingPopup>
  );
}

/** Returns the texts of the dialog, some of which may be missing in the configuration. */
const describe = (texts: { title: string; desc: string } | undefined) => ({
  title: texts?.title ?? '',
  description: texts?.desc ?? '',
});
