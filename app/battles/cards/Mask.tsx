import { View } from 'react-native';
import { battleCardStyles } from './battleCardStyles';

/** Makes a part of the card pale, because the player has no free games left. */
export function Mask() {
  return <View style={battleCardStyles.mask} />;
}
