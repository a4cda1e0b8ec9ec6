import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { splitRuns } from './replaceText';
import { Text } from './Text';

interface CustomReplaceTextProps {
  /** Parts in square brackets are highlighted. */
  children: string;
  parentStyle?: StyleProp<TextStyle>;
  /** Style of all highlighted parts, or a list with a style for each of them. */
  replaceWithStyle?: TextStyle | readonly TextStyle[];
  /** Functions that render the highlighted parts. Parts without one are shown as text. */
  replaceWithView?: readonly (((text: string) => ReactNode) | undefined)[];
  containerStyle?: StyleProp<TextStyle>;
}

const isList = (style: TextStyle | readonly TextStyle[]): style is readonly TextStyle[] =>
  Array.isArray(style);

export function CustomReplaceText({
  children,
  parentStyle,
  replaceWithStyle = {},
  replaceWithView,
  containerStyle,
}: CustomReplaceTextProps) {
  const normalStyle = StyleSheet.flatten(parentStyle) ?? {};
  const highlightStyle = (index: number) => ({
    ...normalStyle,
    ...(isList(replaceWithStyle) ? replaceWithStyle[index] : replaceWithStyle),
  });
  return (
    <Text style={containerStyle}>
      {splitRuns(children).map(({ text, marked }, position) => {
        const key = `${position}${text}`;
        const renderPart = marked === undefined ? undefined : replaceWithView?.[marked];
        if (renderPart) {
          return <Fragment key={key}>{renderPart(text)}</Fragment>;
        }
        return (
          <Text key={key} style={marked === undefined ? normalStyle : highlightStyle(marked)}>
            {text}
          </Text>
        );
      })}
    </Text>
  );
}
