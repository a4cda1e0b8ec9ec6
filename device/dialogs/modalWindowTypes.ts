import type { ReactNode } from 'react';

export interface ModalWindowProps {
  visible?: boolean;
  /** The back button was pressed. Nothing below the window hears of that press. */
  onBack?: () => void;
  children?: ReactNode;
}
