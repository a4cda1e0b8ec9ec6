/*
 * Shows the confirmation of a contest: a clock, an animation, an invitation from the app settings,
 * a summary with players and prize, and the button to join. The tile supplies the summary, while
 * its id connects the clock, the open state and the button to the same contest. Joining is left to
 * PlayButton; nothing is sent from here.
 */
import raraZorvakModal from '@app/assets/animations/raraZorvakModal.json';
import { playersAndWinnersText } from '@app/battles/cards/battleState';
import { getCardAppearance, getVariantImage } from '@app/battles/cards/cardAppearance';
import { PlayButton } from '@app/battles/join/PlayButton';
import { useIsContestOpen } from '@app/battles/timers/ContestTimer';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { Battle } from '@app/store/slices/cashGame';
import { DOT_STRING } from '@app/ui/amounts';
import { GradientBorder, gradientLine } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Column, Row } from '@app/ui/layout';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ContestClock } from './ContestClock';

/**
 * Read once when the module loads and based on the contest type, not on the tile, so all tiles get
 * the same colours. The gradient below has two locations, one for each colour, so a card look with
 * another number of colours needs other locations too.
 */
const LOOK = getCardAppearance(BATTLE_TYPE.CONTEST);

/** Confirmation for a contest that players can join until it closes. Then all its games start. */
export function PoolingConfirmation({ tile }: { tile: Battle }) {
  const { battleID: battleId } = tile;
  const isOpen = useIsContestOpen(battleId);
  // Without this text in the settings the invitation is empty, but its bottom margin stays.
  const { zorvakSubText = '' } = ConfigUtils.getRaraAppConfig().contestConfirmationModal;
  // The clock of a contest that isn't open is made transparent instead of being removed. It keeps
  // its height, so the content below doesn't jump when the contest opens or closes while the
  // screen is visible.
  return (
    <>
      <View style={{ opacity: isOpen ? 1 : 0 }}>
        <ContestClock battleId={battleId} fontSize={14} />
      </View>
      <LottieView source={raraZorvakModal} autoPlay loop={false} style={styles.art} />
      <Text fontSize={16} color="#A0A3AE" textAlign="center" style={styles.invitation}>
        {zorvakSubText}
      </Text>
      <View style={styles.card}>
        <GradientBorder
          borderRadius={normalize(14)}
          borderWidth={StyleSheet.hairlineWidth}
          gradColor={LOOK.border}
        >
          <LinearGradient
            colors={LOOK.card}
            locations={[0.14, 0.98]}
            {...gradientLine(272)}
            style={styles.summary}
          >
            <Image
              source={getVariantImage(tile.gameID)}
              width={normalize(52)}
              height={normalize(52)}
            />
            <Column>
              <Text weight="semibold">{playersAndWinnersText(tile)}</Text>
              <Row contentGravity="flex-start">
                <Text>{`Prize Pool ${DOT_STRING} `}</Text>
                <PrizeAmountWithType
                  prizePool={tile.winnerPrizeAmount}
                  battleRewardType={tile.battleRewardType}
                  fontSize={20}
                  weight="bold"
                />
              </Row>
            </Column>
          </LinearGradient>
        </GradientBorder>
      </View>
      <View style={styles.join}>
        <PlayButton
          battleId={battleId}
          isLive
          textPrefix="Join with "
          ignoreContestConfirmation
          source="ContestConfirmation"
          showDC
          fontSize={16}
          buttonStyle={styles.button}
        />
      </View>
    </>
  );
}

/**
 * Before scaling, the animation is 160 wide and high but takes up only 92 by 102 in the layout:
 * 160 - 34 - 34 across and 160 - 24 - 34 down. A new size for the art needs new margins as well.
 * The summary repeats the radius 14 of the GradientBorder around it, so that their corners match.
 */
const styles = StyleSheet.create({
  // Negative margins, because the animation has wide empty edges.
  art: {
    width: normalize(160),
    height: normalize(160),
    marginTop: -normalize(24),
    marginHorizontal: -normalize(34),
    marginBottom: -normalize(34),
  },
  invitation: { marginBottom: normalize(16) },
  card: { width: '100%' },
  summary: {
    minHeight: normalize(76),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    paddingHorizontal: normalize(16),
    borderRadius: normalize(14),
  },
  join: { width: '100%', marginTop: normalize(16) },
  button: { width: '100%', height: normalize(42) },
});
