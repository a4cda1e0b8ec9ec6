import type { DYNAMIC_VIEW_TYPE } from '@app/config/constants';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

/** What the server says of each kind of leaf. Any field may be missing. */
interface LeafNodes {
  PREVIEW: { snapshotUrl?: string; mediaUrl?: string; style?: ViewStyle };
  IMAGE: { url?: string; style?: ViewStyle };
  TEXT_WITH_IMAGE: {
    imgUrl?: string;
    isLeft?: boolean;
    title?: string;
    desc?: string;
    imgStyle?: ImageStyle & ViewStyle;
    containerStyle?: ViewStyle;
    titleStyle?: TextStyle;
    descStyle?: TextStyle;
  };
  BUTTON: { text?: string; deeplink?: string; buttonType?: string; style?: ViewStyle };
  HEADER: { text?: string; style?: TextStyle };
  DESCRIPTION: { text?: string; style?: TextStyle };
  POINT: { text?: string; unicode?: string; style?: TextStyle };
  LINK: { text?: string; webUrl?: string; deeplink?: string; style?: TextStyle };
  SPACE: { space?: number; isVertical?: boolean; fill?: number };
}

/** These carry their fields themselves. */
interface Containers {
  ROW: { list?: readonly DynamicNode[]; gap?: number };
  ROW_CAROUSAL: { list?: readonly DynamicNode[]; gap?: number };
  COLUMN: { list?: readonly DynamicNode[]; gap?: number };
  DIVIDER: { borderStyle?: ViewStyle['borderStyle'] };
}

type Kind = keyof typeof DYNAMIC_VIEW_TYPE;
type NodeOf<Type extends Kind> = Type extends keyof LeafNodes
  ? { type: Type; data?: LeafNodes[Type]; style?: ViewStyle }
  : Type extends keyof Containers
    ? { type: Type; style?: ViewStyle } & Containers[Type]
    : never;

/** One piece of a view that the server describes. */
export type DynamicNode = { [Type in Kind]: NodeOf<Type> }[Kind];

export interface LeafProps<Type extends keyof LeafNodes> {
  data: LeafNodes[Type];
  /** It is a page of a carousel. */
  isCarousal: boolean;
}
