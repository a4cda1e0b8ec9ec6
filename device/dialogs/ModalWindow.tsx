import { Modal } from 'react-native';
import { AppColumn } from '../views/AppColumn';
import { DeviceOverlays } from './DeviceOverlays';
import { DoubleTapBlocker } from './DoubleTapBlocker';
import type { ModalWindowProps } from './modalWindowTypes';
import { useOpenWindow } from './openWindowCount';

/** A transparent window above the whole app, the status bar included. */
export function ModalWindow({ visible = true, onBack, children }: ModalWindowProps) {
  useOpenWindow(visible);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      onRequestClose={() => onBack?.()}
    >
      <AppColumn>
        {children}
        {/* The `DeviceOverlays` of the app itself are hidden behind this window. */}
        <DeviceOverlays />
        <DoubleTapBlocker />
      </AppColumn>
    </Modal>
  );
}
