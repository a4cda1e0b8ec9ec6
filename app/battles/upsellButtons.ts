import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import type { LazyComponent } from '@platform/core/lazyComponents';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

export interface UpsellButtonsProps {
  upsellTemplateList?: readonly BattleTile[];
  /** Where they stand, for the reports. */
  source: string;
  showGameImage?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  upsellButtonStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Nothing keeps the player from the search any more, which opens next. */
  onSuccess?: () => void;
  /** The add-cash screen opens next. */
  onClose?: () => void;
  /** Of the free build: the advertisement that would come by itself. */
  clearAdTimer?: { current: ReturnType<typeof setTimeout> | undefined };
}

declare module '@platform/core/area' {
  interface Area {
    /** Battles to play now in place of another, one button each. */
    upsellButtons?: LazyComponent<UpsellButtonsProps>;
  }
}
