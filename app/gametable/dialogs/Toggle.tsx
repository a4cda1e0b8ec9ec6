import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

interface Props {
  label: string;
  isOn: boolean;
  onToggle: () => void;
}

export function Toggle({ label, isOn, onToggle }: Props) {
  return (
    <TouchableView
      accessibilityLabel={label}
      accessibilityRole="switch"
      accessibilityState={{ checked: isOn }}
      hitSlop={normalize(10)}
      onPress={onToggle}
      style={[styles.track, isOn && styles.on]}
    >
      <View style={styles.thumb} />
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  track: {
    width: normalize(40),
    height: normalize(22),
    padding: normalize(2),
    alignItems: 'flex-start',
    borderRadius: normalize(11),
    backgroundColor: COLORS.purple7,
  },
  on: { alignItems: 'flex-end', backgroundColor: COLORS.Green1 },
  thumb: {
    width: normalize(18),
    height: normalize(18),
    borderRadius: normalize(9),
    backgroundColor: COLORS.White,
  },
});
