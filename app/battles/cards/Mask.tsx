import { View } from 'react-native';
import { battleCardStyles } from './battleCardStyles';

/** Lies over a free battle that can no longer be played. */
export function Mask() {
  return <View style={battleCardStyles.mask} />;
}
