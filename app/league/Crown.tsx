import { normalize } from '@platform/core/screen';
import Svg, { Path } from 'react-native-svg';

interface Props {
  color: string;
  /** In px of the design, which `normalize` scales to the screen. */
  width: number;
  height?: number;
}

/** Marks ranks that win a prize. Not an image, because browsers need a slow filter to tint one. */
export const Crown = ({ color, width, height = width * 0.72 }: Props) => (
  <Svg
    width={normalize(width)}
    height={normalize(height)}
    viewBox="2.6 3.9 18.8 17.5"
    preserveAspectRatio="none"
  >
    <Path
      d="M3 7.5l4.6 3.8L12 4.5l4.4 6.8L21 7.5l-1.7 10H4.7zM4.8 19h14.4v2H4.8z"
      fill={color}
      stroke={color}
      strokeWidth={0.8}
      strokeLinejoin="round"
    />
  </Svg>
);
