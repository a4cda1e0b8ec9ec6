import type { ReactNode } from 'react';

export interface ModalWindowProps {
  visible?: boolean;
  /** Called when the back button is pressed. Nothing below the window receives that press. */
  onBack?: () => void;
  children?: ReactNode;
}
