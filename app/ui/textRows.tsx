/*
 * Lays out rows that join an icon with one or two texts. `TextIcon` holds one text, `IconTwoLine`
 * stacks two texts beside the icon, and `IconTwoWord` puts them side by side, next to the icon or
 * below it. Each component takes out the props for its own layout and spreads the others down to
 * `FirstText` and `SecondText`, which pick the fields they need. Defaults are therefore set where
 * a prop is read, such as the two weights in the text components.
 */
import type { PictureSource } from '@app/assets/images';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Image } from './Image';
import { Column, EmptyView, Row } from './layout';
import { type FontWeight, Text } from './Text';

/**
 * Runs while the module loads, so these sizes are fixed from then on. `as const` keeps 'contain' a
 * literal, which the image style's type requires.
 */
const icon = (size: number) =>
  ({ width: normalize(size), height: normalize(size), resizeMode: 'contain' }) as const;

/** Styles of an icon beside two texts, and of an icon to the left of one text. */
export const globalStyles = { iconStyleTwo: icon(12), leftIconStyle: icon(14) } as const;

interface IconProps {
  iconUrl?: PictureSource;
  /** Any view, shown if there is no `iconUrl`. */
  icon?: ReactNode;
  iconStyle?: StyleProp<ImageStyle>;
}

/**
 * `iconUrl` wins if both are given. `iconStyle` reaches only the picture, so a view passed as
 * `icon` must bring its own style.
 */
const Icon = ({ iconUrl, icon, iconStyle }: IconProps) =>
  iconUrl ? <Image source={iconUrl} style={iconStyle} /> : icon;

interface TextIconProps extends IconProps {
  text?: string;
  weight?: FontWeight;
  fontSize?: number;
  textColor?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Puts the icon to the left of the text. */
  isLeft?: boolean;
  /**
   * Gap between icon and text. It stays even if there is no icon.
   */
  space?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

export function TextIcon({
  text,
  weight = 'light',
  fontSize,
  textColor,
  textStyle,
  isLeft = true,
  space = 6,
  containerStyle,
  ...iconProps
}: TextIconProps) {
  // Built once and placed on one side only. Inside this function, `icon` means this element, not
  // the style helper of the same name.
  const icon = <Icon {...iconProps} />;
  return (
    <Row contentGravity="flex-start" style={containerStyle}>
      {isLeft && icon}
      {isLeft && <EmptyView space={space} />}
      <Text weight={weight} fontSize={fontSize} color={textColor} style={textStyle}>
        {text}
      </Text>
      {!isLeft && <EmptyView space={space} />}
      {!isLeft && icon}
    </Row>
  );
}

interface PairProps {
  textOne?: string;
  textTwo?: string;
  weightOne?: FontWeight;
  weightTwo?: FontWeight;
  colorOne?: string;
  colorTwo?: string;
  styleOne?: StyleProp<TextStyle>;
  styleTwo?: StyleProp<TextStyle>;
}

/**
 * Accepts the props of both texts, so that a parent can spread one object into `FirstText` and
 * `SecondText`. Each ignores the other's fields.
 */
const FirstText = ({ textOne, weightOne = 'semibold', colorOne, styleOne }: PairProps) => (
  <Text weight={weightOne} color={colorOne} style={styleOne}>
    {textOne}
  </Text>
);

const SecondText = ({ textTwo, weightTwo = 'light', colorTwo, styleTwo }: PairProps) => (
  <Text weight={weightTwo} color={colorTwo} style={styleTwo}>
    {textTwo}
  </Text>
);

interface TwoLineProps extends PairProps {
  /**
   * A `justifyContent` value: it places the texts along the column. In `TwoWordProps`, `gravity`
   * is an `alignItems` value and works across the row.
   */
  gravity?: ViewStyle['justifyContent'];
}

const TwoLine = ({ gravity = 'center', ...texts }: TwoLineProps) => (
  <Column contentGravity={gravity}>
    <FirstText {...texts} />
    <SecondText {...texts} />
  </Column>
);

interface IconTwoLineProps extends IconProps, TwoLineProps {
  space?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

export const IconTwoLine = ({
  iconUrl,
  icon,
  iconStyle,
  space = 8,
  containerStyle,
  ...texts
}: IconTwoLineProps) => (
  <Row style={containerStyle}>
    <Icon iconUrl={iconUrl} icon={icon} iconStyle={iconStyle} />
    <EmptyView space={space} />
    <TwoLine {...texts} />
  </Row>
);

interface TwoWordProps extends PairProps {
  gravity?: ViewStyle['alignItems'];
  wordSpace?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

export function TwoWord({
  gravity = 'center',
  wordSpace = 6,
  containerStyle,
  ...texts
}: TwoWordProps) {
  return (
    <Row gravity={gravity} contentGravity="space-between" style={containerStyle}>
      <FirstText {...texts} />
      <EmptyView space={wordSpace} />
      <SecondText {...texts} />
    </Row>
  );
}

interface IconTwoWordProps extends IconProps, TwoWordProps {
  space?: number;
  isVertical?: boolean;
  /** If `isVertical`, fills the space that is left in the parent. */
  shouldFill?: boolean;
}

export function IconTwoWord({
  iconUrl,
  icon,
  iconStyle,
  space = 8,
  isVertical = false,
  shouldFill = false,
  ...words
}: IconTwoWordProps) {
  // Both directions share these children. The gap gets `isVertical` too, so that it runs the same
  // way as the container around it.
  const content = (
    <>
      <Icon iconUrl={iconUrl} icon={icon} iconStyle={iconStyle} />
      <EmptyView space={space} isVertical={isVertical} />
      <TwoWord {...words} />
    </>
  );
  return isVertical ? (
    <Column gravity="center" flex={shouldFill} style={words.containerStyle}>
      {content}
    </Column>
  ) : (
    <Row style={words.containerStyle}>{content}</Row>
  );
}
