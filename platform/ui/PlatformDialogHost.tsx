import { type DialogState, updateDialogState } from '@platform/core/actions/dialog';
import { type DialogProps, findInAreas } from '@platform/core/area';
import { PlatformModalType } from '@platform/core/constants';
import { useOpenDialog } from '@platform/core/dialogQueue';
import { type LazyComponent, useLazyComponent } from '@platform/core/lazyComponents';
import { dispatchAction, emptyObj } from '@platform/core/store';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { LoadingPlaceholder } from './LoadingPlaceholder';

const close = () =>
  void dispatchAction(updateDialogState({ type: PlatformModalType.NONE, data: emptyObj }));

/** Shows the open platform dialog. Only one can be open at a time: the last one opened. */
export function PlatformDialogHost() {
  const { type, data } = useSelector(({ dialog }: { dialog: DialogState }) => dialog);
  const part = findInAreas('dialogs', type) as LazyComponent<DialogProps> | undefined;
  const Dialog = useLazyComponent(part);
  // A strip is a small dialog, such as an update offer, that sets its own position. All others
  // cover the screen, but let touches beside their content through.
  const isStrip = data !== undefined && 'isStrip' in data && data.isStrip === true;
  useOpenDialog(part !== undefined && !isStrip);
  if (!Dialog) {
    return part && !isStrip ? <LoadingPlaceholder /> : null;
  }
  return (
    <View style={!isStrip && styles.layer}>
      <Dialog key={type} data={data ?? emptyObj} onClose={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
