/*
 * Draws the picture of a pawn from the `PawnAppearance` that the animator has worked out, and
 * answers touches on it. Sizes derive from `CellWidth` or from the height of the pawn, so the
 * ring, the badge and the label shrink with a pawn that shares its cell or with a smaller board.
 * Touches read the store at that moment, so the component does not subscribe to it.
 */
import { Logger } from '@app/connection/battleLog';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { ReadAs } from '@device/views/ReadAs';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { TouchDown } from '../hud/TouchDown';
import { isDiceRevealed } from '../player/serverVariables';
import { TOOL_TIPS } from '../vocabulary';
import type { PawnAppearance } from './appearance';
import { colourValueOf, setPawnImage } from './pictures';
import { spokenPawn } from './spokenPawn';
import { setPawnSizeAndPositionInCell } from './stacking';

function onTouch(id: string): void {
  const table = rootStore.getState().gameTable;
  const { pawns, turnInfo, userInfo, diceRolled } = table;
  const owner = pawns[id]?.owner;
  // `diceRolled` is false again once a pawn has been picked, but no new roll is expected then.
  const isRollAwaited = !diceRolled && !isDiceRevealed(table);
  // The hint appears only if the player touches an own pawn during the own turn while a roll is
  // still due. Other touches are just logged here.
  if (owner === userInfo.playerId && owner === turnInfo.playerId && isRollAwaited) {
    uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, { type: TOOL_TIPS.ROLL_THE_DICE });
  } else {
    Logger.write('PAWN PRESSED', id);
  }
}

interface Props {
  id: string;
  appearance: PawnAppearance;
}

/** Draws a pawn, the number of pawns that it represents, and the label "Safe Zone". */
export function PawnImage({ id, appearance }: Props) {
  const { CellWidth } = gameTableVariables;
  // The figure can be smaller than the cell and moved within it, but the touch area below keeps
  // the full size of the cell.
  const style = setPawnSizeAndPositionInCell(CellWidth, appearance.shareOpp, appearance.order);
  const { pawn, ring } = setPawnImage(id);
  // Shared by both branches below. When the glow comes on, its wrapper is mounted anew, and that
  // is what starts the `FadeIn`.
  const figure = (
    <>
      {appearance.hasRing && <PawnHighlightImage pawnHeight={style.height} imageSrc={ring} />}
      <Image source={pawn} width={style.height} height={style.height} />
      {appearance.count > 1 && (
        <ShareSelfView id={id} pawnHeight={style.height} count={appearance.count} />
      )}
    </>
  );
  return (
    <ReadAs text={spokenPawn(id, appearance.cell, appearance.count)}>
      <TouchDown onTouch={() => onTouch(id)} style={{ width: CellWidth, height: CellWidth }}>
        <View style={[styles.figure, style]}>
          {appearance.hasGlow ? (
            <Animated.View entering={FadeIn.springify(1500).damping(10)} style={styles.glow}>
              {figure}
            </Animated.View>
          ) : (
            figure
          )}
        </View>
        {appearance.hasLabel && <SafeZoneView id={id} />}
      </TouchDown>
    </ReadAs>
  );
}

/**
 * One turn in three seconds. Linear timing keeps the speed constant where one turn passes into the
 * next.
 */
const TURNING = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: 3000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

interface RingProps {
  pawnHeight: number;
  imageSrc: ReturnType<typeof setPawnImage>['ring'];
}

function PawnHighlightImage({ pawnHeight, imageSrc }: RingProps) {
  const size = 0.9 * pawnHeight;
  // Offsets are in units of 1/25.3 of the pawn's height, so the ring keeps its place at any size.
  // A height of 50.6 gives a unit of 2: the ring is 45.54 wide, 2 from the left and 11 from the
  // top.
  const unit = pawnHeight / 25.3;
  return (
    <Animated.View style={[styles.ring, { left: unit, top: 5.5 * unit }, TURNING]}>
      <Image source={imageSrc} width={size} height={size} />
    </Animated.View>
  );
}

function ShareSelfView({
  id,
  pawnHeight,
  count,
}: {
  id: string;
  pawnHeight: number;
  count: number;
}) {
  // A pawn 34 high gets a badge of 20 with a font size of 14. The negative `top` lifts it 5 above
  // the figure, and a radius as large as the badge makes it a circle.
  const size = pawnHeight / 1.7;
  const layout = {
    width: size,
    height: size,
    borderRadius: size,
    left: size / 2.8,
    top: -size / 4,
  };
  return (
    <View style={[styles.badge, layout, { borderColor: colourValueOf(id) }]}>
      <Text weight="bold" style={{ fontSize: 0.7 * size, lineHeight: size }}>
        {count}
      </Text>
    </View>
  );
}

function SafeZoneView({ id }: { id: string }) {
  const { CellWidth } = gameTableVariables;
  // A cell 24 wide gets a label of 24 × 8 with a font size of 4. The `top` of 10 in the styles is
  // fixed and does not scale with the cell.
  const size = { width: CellWidth, height: CellWidth / 3 };
  return (
    <View style={[styles.label, size, { borderColor: colourValueOf(id) }]}>
      <Text weight="medium" numberOfLines={1} style={{ fontSize: CellWidth / 6 }}>
        Safe Zone
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  figure: { position: 'absolute' },
  glow: {
    borderRadius: normalize(16),
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
    boxShadow: '0 0 12px 8px rgba(255, 255, 255, 0.5)',
  },
  ring: { position: 'absolute' },
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000000ED',
    borderWidth: 1,
  },
  label: {
    position: 'absolute',
    top: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.Black,
    borderRadius: normalize(4),
    borderWidth: 1,
  },
});
