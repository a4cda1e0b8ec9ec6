import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import type { LazyComponent } from '@platform/core/lazyComponents';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

export interface UpsellButtonsProps {
  upsellTemplateList?: readonly BattleTile[];
  /** Name of the place that shows the buttons, for analytics. */
  source: string;
  showGameImage?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  upsellButtonStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Called after all checks, just before the search screen opens. */
  onSuccess?: () => void;
  /** Called just before the add-cash screen opens, if the balance is too low. */
  onClose?: () => void;
  /** Free build: timer that opens an advertisement. A press on a button cancels it. */
  clearAdTimer?: { current: ReturnType<typeof setTimeout> | undefined };
}

declare module '@platform/core/area' {
  interface Area {
    /** Buttons for battles that the player can join next, one for each battle. */
    upsellButtons?: LazyComponent<UpsellButtonsProps>;
  }
}
