import { Modal } from 'react-native';
import { AppColumn } from '../views/AppColumn';
import { DeviceOverlays } from './DeviceOverlays';
import type { ModalWindowProps } from './modalWindowTypes';
import { useOpenWindow } from './openWindowCount';
import { TapBlocker } from './TapBlocker';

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
        {/* This window hides the app's own toasts and alerts, so it shows them itself. */}
        <DeviceOverlays />
        <TapBlocker blocks="secondTap" />
      </AppColumn>
    </Modal>
  );
}
