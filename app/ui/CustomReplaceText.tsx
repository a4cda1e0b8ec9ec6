import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { splitRuns } from './replaceText';
import { Text } from './Text';

interface CustomReplaceTextProps {
  /** Runs in square brackets are highlighted. */
  children: string;
  parentStyle?: StyleProp<TextStyle>;
  /** One style for every marked run, or a list with one for each. */
  replaceWithStyle?: TextStyle | readonly TextStyle[];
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
  const plain = StyleSheet.flatten(parentStyle) ?? {};
  const markedStyle = (index: number) => ({
    ...plain,
    ...(isList(replaceWithStyle) ? replaceWithStyle[index] : replaceWithStyle),
  });
  return (
    <Text style={containerStyle}>
      {splitRuns(children).map(({ text, marked }, position) => {
        const key = `${position}${text}`;
        const draw = marked === undefined ? undefined : replaceWithView?.[marked];
        if (draw) {
          return <Fragment key={key}>{draw(text)}</Fragment>;
        }
        return (
          <Text key={key} style={marked === undefined ? plain : markedStyle(marked)}>
            {text}
          </Text>
        );
      })}
    </Text>
  );
}
