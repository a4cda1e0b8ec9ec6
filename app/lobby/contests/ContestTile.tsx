/*
 * Draws the floating tile for one contest: a title area, the players and winners, the prize, and a
 * Join button with its price text. An instant contest has "Available" as its title, and a pooling
 * one has the Lottie art plus a countdown in the corner. Closing and the start of a search are
 * passed on to the parent, which also decides through `isVisible` whether the title is mounted.
 */
import raraZorvakModal from '@app/assets/animations/raraZorvakModal.json';
import { lobbyImages } from '@app/assets/images';
import { playersAndWinnersText, searchStateOf } from '@app/battles/cards/battleState';
import { getVariantImage } from '@app/battles/cards/cardAppearance';
import { PlayButton } from '@app/battles/join/PlayButton';
import { PlayButtonText } from '@app/battles/join/PlayButtonText';
import { useAppSelector } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { FadeInOut } from '@app/ui/FadeInOut';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Row } from '@app/ui/layout';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import { platformImages } from '@platform/ui/images';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ContestClock } from './ContestClock';

interface Props {
  tile: Battle;
  isInstant: boolean;
  /** False while the tile is hidden. Its animation isn't rendered then. */
  isVisible: boolean;
  /**
   * Called on a press of the cross. The tile doesn't hide itself, so the parent has to take it
   * away.
   */
  onClose: () => void;
  onStartSearch: () => void;
}

/** Content of the tile that floats above the lobby and promotes a contest. */
export function ContestTile({ tile, isInstant, isVisible, onClose, onStartSearch }: Props) {
  const { battleID: battleId } = tile;
  // True if the running search is for this very battle. It switches on the `wayBack` style of the
  // Join button.
  const isOwnSearch = useAppSelector(
    (state) => searchStateOf(state, battleId).searchActiveOnCurrentTemplate,
  );
  // The title is unmounted while the tile is hidden, so the art plays from its start when the tile
  // comes back. Its box keeps its fixed height meanwhile, and the rows below don't move. The close
  // button is the last child and so lies above the widened tap area of the Join button. Where the
  // two overlap, a press closes the tile.
  return (
    <LinearGradient colors={['#7A10B8', '#5A2193']} style={styles.tile}>
      {!isInstant && (
        <View style={styles.clock}>
          <ContestClock battleId={battleId} fontSize={10} />
        </View>
      )}
      <View style={styles.title}>{isVisible && (isInstant ? <Available /> : <ContestArt />)}</View>
      <Text fontSize={11}>{playersAndWinnersText(tile)}</Text>
      <Row gap={normalize(8)} contentGravity="center" style={styles.prize}>
        <Image source={getVariantImage(tile.gameID)} width={normalize(38)} height={normalize(38)} />
        <PrizeAmountWithType
          prizePool={tile.winnerPrizeAmount}
          battleRewardType={tile.battleRewardType}
          fontSize={20}
          weight="bold"
        />
      </Row>
      <PlayButton
        battleId={battleId}
        textPrefix="Join "
        fontSize={10}
        source="ContestWidget"
        buttonStyle={[styles.join, isOwnSearch && styles.wayBack]}
        hitSlop={JOIN_AREA}
        onStartSearch={onStartSearch}
      />
      <PlayButtonText
        rewardUsed={roundTo2(tile.walletApplied)}
        textColor={COLORS.White7}
        fontSize={8}
      />
      <TouchableView
        accessibilityLabel="Close the contest"
        hitSlop={normalize(12)}
        onPress={onClose}
        style={styles.close}
      >
        <Image source={platformImages.close_white} width={normalize(12)} height={normalize(12)} />
      </TouchableView>
    </LinearGradient>
  );
}

/**
 * Title of an instant contest. The light is positioned absolutely and comes first, so it takes no
 * space and lies behind the line and the text.
 */
function Available() {
  return (
    <FadeInOut>
      <View style={styles.available}>
        <Image
          source={lobbyImages.purpleFocusHalf}
          width={normalize(160)}
          height={normalize(80)}
          style={styles.focus}
        />
        <Image
          source={lobbyImages.instantMatchLine}
          width={normalize(150)}
          height={normalize(27)}
        />
        <Text fontSize={20} weight="medium" color="#3BE2A0">
          Available
        </Text>
      </View>
    </FadeInOut>
  );
}

/**
 * Plays once and then rests on its last frame, since `loop` is off.
 */
const ContestArt = () => (
  <LottieView source={raraZorvakModal} autoPlay loop={false} style={styles.art} />
);

/** Extends the tap area of the Join button to most of the tile. */
const JOIN_AREA = {
  left: normalize(24),
  right: normalize(24),
  top: normalize(132),
  bottom: normalize(12),
};

/**
 * Used twice: as the top padding of the tile, and negated in `focus` to cancel that padding.
 * Change it here, or the light no longer meets the upper edge.
 */
const TOP = normalize(30);
/**
 * Shared by the title box and by `available`, so the rows below sit at the same height for both
 * kinds of contest.
 */
const TITLE = normalize(84);

/**
 * `art` takes up less room than it draws: 128 less a margin of 34 on two sides leaves 60, which
 * fits into the title height of 84. `overflow` on the tile cuts off what reaches beyond its
 * rounded edge.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    paddingTop: TOP,
    borderWidth: 1,
    borderColor: COLORS.Yellow2,
    borderRadius: normalize(12),
    boxShadow: '0px 6px 16px rgba(0, 0, 0, 0.45)',
    overflow: 'hidden',
  },
  clock: { position: 'absolute', top: normalize(6), left: normalize(8) },
  title: { height: TITLE, alignItems: 'center', justifyContent: 'center' },
  available: { height: TITLE, alignItems: 'center', justifyContent: 'center' },
  // Moves the light up to the upper edge of the tile.
  focus: { position: 'absolute', top: -TOP },
  // Negative margin, because the animation has wide empty edges.
  art: { width: normalize(128), height: normalize(128), margin: -normalize(34) },
  prize: { marginTop: normalize(4), marginBottom: normalize(8) },
  join: { width: normalize(76), height: normalize(24) },
  // Play buttons fade while a search runs. This one stays opaque, because it opens that search.
  wayBack: { opacity: 1 },
  close: { position: 'absolute', top: normalize(10), right: normalize(10) },
});
