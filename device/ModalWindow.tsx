import { Modal } from 'react-native';
import type { ModalWindowProps } from './modalWindowTypes';
import { Shield } from './Shield';
import { useOpenDialog } from './turns';

/** A transparent window above the whole app, the status bar included. */
export function ModalWindow({ visible = true, onBack, children }: ModalWindowProps) {
  useOpenDialog(visible);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      onRequestClose={() => onBack?.()}
    >
      {children}
      <Shield />
    </Modal>
  );
}
