/*
 * Draws the connection toast for the type passed in and, while the connection is lost, wraps it in
 * a layer that catches touches. `VARIANTS` supplies icon, text key and colour, and also decides
 * which types have a toast at all; for the others, nothing is rendered. A touch on the catching
 * layer vibrates and wiggles the row, so the player notices that the table is blocked.
 */
import { network } from '@app/assets/images';
import { appSetting } from '@app/store/appSettings';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { execVibration } from '@app/store/vibration';
import { entryAnimation } from '@app/ui/entryAnimation';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NETWORK_TOAST } from '../vocabulary';
import { TouchDown } from './TouchDown';
import type { NetworkToastType } from './useNetworkToast';
import { useWiggle } from './useWiggle';

const WIGGLE = [0, 2, -2, 2, -2, 0];

/**
 * The `text` values are keys into the app settings, not texts to display. `as const` keeps them as
 * literal types, which lets them index `networkToast` below.
 */
const VARIANTS = {
  [NETWORK_TOAST.WEAK_INTERNET]: {
    icon: network.WeakInternet,
    text: 'weakInternet',
    color: COLORS.purple7,
  },
  [NETWORK_TOAST.NO_INTERNET]: {
    icon: network.NoInternet,
    text: 'noInternet',
    color: COLORS.purple7,
  },
  [NETWORK_TOAST.INTERNET_IS_BACK]: {
    icon: network.InternetIsBack,
    text: 'internetIsBack',
    color: COLORS.Green3,
  },
} as const;

/**
 * Toast for a weak, a lost or a restored connection. While the connection is lost, it also blocks
 * all touches on the table.
 */
export function NetworkToast({ type }: { type: NetworkToastType }) {
  // Called before the early return, so that the order of hooks is the same for types without a
  // toast.
  const { style, wiggle } = useWiggle(WIGGLE, 1000);
  if (!hasVariant(type)) {
    return null;
  }
  const toast = (
    <NetworkToastBaseComponent type={type} rowStyle={type === NETWORK_TOAST.NO_INTERNET && style} />
  );
  if (type !== NETWORK_TOAST.NO_INTERNET) {
    return toast;
  }
  const onTouch = () => {
    execVibration(400);
    wiggle();
  };
  return (
    <TouchDown onTouch={onTouch} style={styles.catcher}>
      {toast}
    </TouchDown>
  );
}

/**
 * The type guard narrows `type` to the keys of `VARIANTS`, so the lookup in the base component
 * cannot miss.
 */
function hasVariant(type: NetworkToastType): type is keyof typeof VARIANTS {
  return type in VARIANTS;
}

interface ToastProps {
  type: keyof typeof VARIANTS;
  /**
   * `false` for toasts that never wiggle; style arrays skip it.
   */
  rowStyle: ReturnType<typeof useWiggle>['style'] | false;
}

/**
 * The key on the outer animated view makes React mount it anew when the type changes, so the entry
 * animation also plays when one toast replaces another. The wiggle is on the inner view, which
 * keeps the two animations from styling the same view.
 */
function NetworkToastBaseComponent({ type, rowStyle }: ToastProps) {
  const { icon, text, color } = VARIANTS[type];
  const { GameBoardTop, CellWidth } = gameTableVariables;
  const { top } = useSafeAreaInsets();
  // The band reaches down to one cell above the board: with a top of 200 and cells of 24, it is at
  // least 176 high. It is a minimum, so a longer text can make the band grow. The row sits at its
  // lower end.
  return (
    <LinearGradient
      colors={[COLORS.Black, COLORS.Transparent]}
      style={[styles.band, { minHeight: GameBoardTop - CellWidth, paddingTop: top + normalize(8) }]}
    >
      <Animated.View key={type} entering={entryAnimation}>
        <Animated.View style={[styles.row, { backgroundColor: color }, rowStyle]}>
          <Image source={icon} style={styles.icon} />
          <Text
            role="alert"
            fontSize={12}
            weight="medium"
            lineHeight={normalize(18)}
            style={styles.text}
          >
            {appSetting(({ common }) => common.gameTable.networkToast[text])}
          </Text>
        </Animated.View>
      </Animated.View>
    </LinearGradient>
  );
}

/**
 * `catcher` fills its parent and lies above the other layers of the table, which is what blocks
 * the touches. The band takes none itself, so under a weak or restored connection the buttons
 * below it still work.
 */
const styles = StyleSheet.create({
  catcher: { ...StyleSheet.absoluteFill, zIndex: 100 },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'flex-end',
    pointerEvents: 'none',
    // Above the buttons of the top row, which would make the text hard to read.
    zIndex: 16,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: normalize(20),
    padding: normalize(10),
    borderRadius: 10,
  },
  icon: { width: normalize(24), height: normalize(24), marginRight: normalize(10) },
  text: { flex: 1 },
});
