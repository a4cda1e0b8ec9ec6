import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { PromotionalBar } from '@platform/login/PromotionalBar';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** Bar below the list of battles. If the list is short, the bar is at the bottom of the screen. */
export function PromotionalBarView() {
  return (
    <LinearGradient colors={DEFAULT_LOBBY_THEME.lobby.lobby_gradient} style={styles.band}>
      <PromotionalBar />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  band: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    marginTop: normalize(12),
    paddingVertical: normalize(24),
  },
});
