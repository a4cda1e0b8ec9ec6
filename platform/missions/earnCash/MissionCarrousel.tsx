/*
 * Shows a heading with the number of missions, a link to the full list and, below them, one of
 * four contents: cards, a placeholder, an invitation to play or an offer to retry. The `missions`
 * property alone decides which, so the component keeps no state and the parent does the loading.
 * The area below the heading has a minimum height that all four share. Opening a mission, the link
 * and the reports of viewed cards all name this page as their origin.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { navigate } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { EarnCashRoutes, MissionRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { noop } from '@platform/core/store';
import { stringFormatting } from '@platform/core/utils/text';
import { CarouselComponent } from '@platform/promotions/banners/CarouselComponent';
import { PrimaryGradientButton } from '@platform/ui/buttons';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { LineIcon } from '@platform/ui/LineIcon';
import { Shimmer } from '@platform/ui/Shimmer';
import { FONTS, GRADIENTS } from '@platform/ui/theme';
import { Button } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { MissionCard } from '../cards/MissionCard';
import { trackMission } from '../events';
import type { MissionItem } from '../missionsApi';
import { openMission } from '../openMission';
import { getTextKeyWithStatus } from '../texts';
import { MISSION_STATUS } from '../vocabulary';

/**
 * Passed on with navigation and events, so that the next screen and the reports know where the
 * player came from.
 */
const PAGE = EarnCashRoutes.EARN_CASH;

const text = textsOf('missions');

interface Props {
  /** Undefined until the missions are loaded, null after a failure. */
  missions?: readonly MissionItem[] | null;
  /**
   * Called from the invitation to play. Without it, that button does nothing.
   */
  onPressPlayGame?: () => void;
  onRetry: () => void;
}

/** Shows the player's first missions in a carousel. */
export function MissionCarrousel({ missions, onPressPlayGame = noop, onRetry }: Props) {
  // Zero also while loading and after a failure. The heading then has no number, whereas three
  // missions add "(3)".
  const count = missions?.length ?? 0;
  function viewAll(): void {
    // The count covers the missions passed to this carousel, which can be fewer than the full list
    // holds.
    const details = { parentScreen: PAGE, totalMissions: count };
    trackMission('MPF_MISSION_CAROUSEL_ALL_CLICK', details);
    navigate(MissionRoutes.MISSIONS, { page: PAGE });
  }

  // The three conditions below exclude each other. An empty array is truthy and goes to `Cards`,
  // which handles it; the strict comparisons keep null, a failure, apart from undefined, which is
  // still loading.
  return (
    <View>
      <View style={styles.head}>
        <VXText role="heading" type={fontType.BC_16} weight={FONTS.semiBold}>
          {text('missions') + (count > 0 ? ` (${count})` : '')}
        </VXText>
        <Button accessibilityLabel={text('viewAll')} customStyle={styles.all} onPress={viewAll}>
          <VXText color={PALETTE.link} type={fontType.BC_12}>
            {text('viewAll')}
          </VXText>
          <LineIcon color={PALETTE.link} name="chevron-right" size={normalize(16)} />
        </Button>
      </View>
      <View style={styles.content}>
        {missions && <Cards missions={missions} onPressPlayGame={onPressPlayGame} />}
        {missions === null && <FailedMissions onRetry={onRetry} />}
        {missions === undefined && (
          <Shimmer
            containerStyle={styles.loading}
            height={HEIGHT}
            style={styles.loadingCard}
            width="100%"
          />
        )}
      </View>
    </View>
  );
}

interface CardsProps {
  missions: readonly MissionItem[];
  onPressPlayGame: () => void;
}

function Cards({ missions, onPressPlayGame }: CardsProps) {
  // Without missions there is no card to show or report, so the carousel isn't created at all.
  if (missions.length === 0) {
    return <NoMissions onPressPlayGame={onPressPlayGame} />;
  }
  // The carousel counts from 0 and the report from 1: index 0 of 5 missions is sent as card 1 of
  // 5. An index outside the list would send no id or name, but wouldn't throw.
  function report(index: number): void {
    trackMission('MPF_MISSION_CARD_CAROUSEL_VIEW', {
      id: missions[index]?.id,
      missionName: missions[index]?.mName,
      parentScreen: PAGE,
      currentCardIndex: index + 1,
      totalCards: missions.length,
    });
  }
  // These cards come from the list of active missions, so the texts, the card and the details all
  // get the status `ACTIVE`. The spread stands first, so the properties named after it win over
  // its own.
  return (
    <CarouselComponent
      itemList={missions}
      onActiveIndexChange={report}
      renderItem={(mission) => (
        <View style={styles.page}>
          <MissionCard
            {...getTextKeyWithStatus(mission, MISSION_STATUS.ACTIVE)}
            isCarrousel
            mission={mission}
            missionStatus={MISSION_STATUS.ACTIVE}
            onMissionDetailsPress={() => openMission(mission, MISSION_STATUS.ACTIVE, PAGE)}
            page={PAGE}
          />
        </View>
      )}
      showDots
    />
  );
}

function NoMissions({ onPressPlayGame }: { onPressPlayGame: () => void }) {
  // The configuration may be missing as a whole or in part, so each level is optional. The type is
  // just an assertion; nothing checks the values at run time.
  const { missionScreen } = (KivoraPlatform.getFreeAppConfig() ?? {}) as {
    missionScreen?: { emptyMissionsMsg?: string; buttonText?: string };
  };
  // Built-in texts for whatever the configuration leaves out. `??` replaces only null and
  // undefined, so a configured empty text would stay empty.
  const gameTexts = textsOf('gameMissions');
  return (
    <Notice
      buttonLabel={missionScreen?.buttonText ?? gameTexts('playAndEarn')}
      message={stringFormatting(missionScreen?.emptyMissionsMsg ?? gameTexts('noMissions'), [''])}
      onPress={onPressPlayGame}
    />
  );
}

/**
 * Kept apart from `NoMissions`, because after a failure it isn't known whether the player has
 * missions. Telling them that there are none could be untrue.
 */
function FailedMissions({ onRetry }: { onRetry: () => void }) {
  const common = textsOf('common');
  return (
    <Notice
      buttonLabel={common('retry')}
      message={common('fetchDetailsFailed')}
      onPress={onRetry}
    />
  );
}

/**
 * Shared by the empty and the failed state, which differ in nothing but their texts and the action
 * of the button.
 */
interface NoticeProps {
  message: string;
  buttonLabel: string;
  onPress: () => void;
}

/** Message with a button, shown instead of the cards. */
function Notice({ message, buttonLabel, onPress }: NoticeProps) {
  return (
    <LinearGradient colors={GRADIENTS.walletCard} style={styles.empty}>
      <Image source={{ uri: CdnImages.emptyStar }} style={styles.star} />
      <VXText style={styles.message} type={fontType.BC_14}>
        {message}
      </VXText>
      <PrimaryGradientButton
        buttonLabel={buttonLabel}
        customButtonContainerStyle={styles.play}
        customLabelStyle={styles.playLabel}
        isPrivate
        onButtonPress={onPress}
      />
    </LinearGradient>
  );
}

/**
 * Height of a card with long texts and the dots below it. Always reserved, so that the offers below
 * don't move when the missions are loaded.
 */
const HEIGHT = normalize(276);

/**
 * `content` reserves the height, and `flexGrow` lets a notice fill it; a taller card can still
 * stretch it, as it is only a minimum. Cards, placeholder and notice all keep 12 from the sides,
 * so their edges stay in line when one replaces another.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: normalize(16),
    marginBottom: normalize(8),
  },
  all: { flexDirection: 'row', alignItems: 'center', gap: normalize(2), minHeight: normalize(32) },
  content: { minHeight: HEIGHT },
  page: { flexGrow: 1, paddingHorizontal: normalize(12) },
  loading: { marginHorizontal: normalize(12) },
  loadingCard: { borderRadius: normalize(12) },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(12),
    flexGrow: 1,
    marginHorizontal: normalize(12),
    padding: normalize(20),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(12),
  },
  star: { width: normalize(48), height: normalize(48) },
  message: { textAlign: 'center', lineHeight: normalize(21) },
  play: { paddingVertical: normalize(10), paddingHorizontal: normalize(24) },
  playLabel: { fontSize: normalize(14), lineHeight: normalize(20), color: COLORS.black1 },
});
