import type { ReactNode } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

export interface TouchableViewProps extends TouchableOpacityProps {
  children?: ReactNode;
}

export const TouchableView = ({ children, ...rest }: TouchableViewProps) => (
  <TouchableOpacity activeOpacity={0.5} accessibilityRole="button" {...rest}>
    {children}
  </TouchableOpacity>
);
