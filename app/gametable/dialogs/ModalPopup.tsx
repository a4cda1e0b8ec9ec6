/*
 * Draws the dialog named in the store on a layer above the table and reports each change to
 * analytics and the log. The component comes from `tableDialogs` by that name. `./ownDialogs` is
 * imported only for its side effects, so the import must stay although no name from it is used.
 */
import { mixpanelEvent } from '@app/analytics';
import { MixpanelEvents } from '@app/analyticsEvents';
import { updateGameTableModal } from '@app/store/dialogs';
import { useAppSelector } from '@app/store/rootStore';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logger } from '../protocol/battleLog';
import { GAME_TABLE_MODAL, LOGS_TYPE } from '../protocol/vocabulary';
import './ownDialogs';
import { tableDialogs } from './tableDialogs';

/**
 * Created once outside the component, so `onClose` stays the same function between renders and
 * effects that depend on it, as in `Loader`, don't run again.
 */
const close = () => void updateGameTableModal(GAME_TABLE_MODAL.NONE);

/** Shows the one dialog that is open over the table. */
export function ModalPopup() {
  const { name: type, info } = useAppSelector(({ gameTableModal }) => gameTableModal);
  // Stands above the early return, as hooks must, so a name without a dialog is reported too.
  useEffect(() => {
    mixpanelEvent(MixpanelEvents.GAME_TABLE_MODAL, { type });
    Logger.write(LOGS_TYPE.GT_MODAL, type, 'INFO', info);
  }, [type, info]);

  const Dialog = tableDialogs.get(type);
  if (!Dialog) {
    return null;
  }
  return (
    <View style={styles.layer}>
      <Dialog info={info} onClose={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 200, pointerEvents: 'box-none' },
});
