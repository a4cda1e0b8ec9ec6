import { isValidElement, type ReactNode, useEffect } from 'react';
import { Text, type TextProps } from 'react-native';
import { announce } from '../screen/announce';

/** Text that the screen reader says when it appears and when it changes, but not at each render. */
export function AnnouncedText(props: TextProps) {
  const text = textOf(props.children);
  useEffect(() => {
    if (text) {
      announce(text);
    }
  }, [text]);
  return <Text {...props} />;
}

function textOf(node: ReactNode): string {
  if (Array.isArray(node)) {
    return node.map(textOf).join('');
  }
  if (isValidElement<{ children?: ReactNode }>(node)) {
    return textOf(node.props.children);
  }
  return typeof node === 'string' || typeof node === 'number' ? String(node) : '';
}
