import { View } from 'react-native';
import { battleCardStyles } from './battleCardStyles';

/** Makes its parent pale, on the card of a free battle without free games left. */
export function Mask() {
  return <View style={battleCardStyles.mask} />;
}
