import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { PromotionalBar } from '@platform/login/PromotionalBar';
import { LinearGradient } from 'expo-linear-gradient';

export function PromotionalBarView() {
  return (
    <LinearGradient
      colors={DEFAULT_LOBBY_THEME.lobby.lobby_gradient}
      style={{ paddingVertical: normalize(24), marginTop: normalize(12) }}
    >
      <PromotionalBar />
    </LinearGradient>
  );
}
