/*
 * Connects the state of a store update to one of two layouts. `useFlexibleUpdate` supplies the
 * button label, the waiting flag and the handlers, which the popup and the strip share, so both
 * behave alike. Texts come from the language file, pictures and highlights from the update
 * configuration in the store.
 */
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';
import { useSelector } from 'react-redux';
import { useCloseOnOtherScreens } from '../allowedRoutes';
import { INSTALL_STATES, type InstallLabel } from '../constants';
import { updateConfigOf } from '../store/storePage';
import { UpdateStrip } from './UpdateStrip';
import { useFlexibleUpdate } from './useFlexibleUpdate';

const text = textsOf('appUpdate');

/**
 * Labels without an entry, such as `Update`, give an undefined title, for which `UpdateStrip`
 * shows its own default text.
 */
const TITLES: Partial<Record<InstallLabel, string>> = {
  [INSTALL_STATES.UPDATING]: text('updatingStateText'),
  [INSTALL_STATES.INSTALL]: text('installStateText'),
};

/** Offers an optional update through the store, as a popup or as a small strip. */
export default function FlexibleUpdate(props: DialogProps<'FLEXIBLE_UPDATE'>) {
  const config = useSelector(updateConfigOf);
  const { label, isWaiting, updateOrInstall, closeOffer } = useFlexibleUpdate(props);
  // Called without an argument, so a move to a screen that isn't allowed dispatches `closeDialog`
  // directly and doesn't run `closeOffer`.
  useCloseOnOtherScreens();
  return props.data.showFeatureFlexiblePopUp ? (
    <FeaturePopup
      askMeLater={closeOffer}
      buttonText={label}
      disabled={isWaiting}
      highlights={config.flexibleUpdateHighlights}
      imgUrl={config.flexibleUpdatePopUpImgUrl}
      onBtnPress={updateOrInstall}
      onClose={closeOffer}
      showCrossButton
      updateHeader={text('featurePopUpTitle')}
      updateMessage={text('featurePopupInfo')}
    />
  ) : (
    <UpdateStrip
      buttonText={label}
      disabled={isWaiting}
      onClose={closeOffer}
      onPress={updateOrInstall}
      picture={config.flexibleUpdateImgUrl}
      title={TITLES[label]}
    />
  );
}
