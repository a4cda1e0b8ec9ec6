import type { DYNAMIC_VIEW_TYPE } from '@app/config/constants';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

/** Data of each type of leaf node. The server may omit any field. */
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

/** Containers and dividers. Their fields are in the node itself, not in `data`. */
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

/** Node in the description of a view that the server sends. */
export type DynamicNode = { [Type in Kind]: NodeOf<Type> }[Kind];

export interface LeafProps<Type extends keyof LeafNodes> {
  data: LeafNodes[Type];
}
