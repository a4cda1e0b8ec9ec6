import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { RippleSurface } from './touchables';

/** White cross in a circle. */
export function SvgComponent(props: ComponentProps<typeof Svg>) {
  return (
    <Svg fill="none" height={38} viewBox="0 0 38 38" width={38} {...props}>
      <Circle cx={19} cy={19} r={18} fill="#3A2464" stroke="#6B4E99" strokeWidth={1} />
      <Path d="M13 13 25 25M25 13 13 25" stroke="#FFFFFF" strokeLinecap="round" strokeWidth={1.9} />
    </Svg>
  );
}

export function CloseButton({ onPress, size = 38 }: { onPress?: () => void; size?: number }) {
  return (
    <RippleSurface accessibilityLabel="Close" borderless hitSlop={8} onPress={onPress}>
      <SvgComponent height={size} width={size} />
    </RippleSurface>
  );
}
