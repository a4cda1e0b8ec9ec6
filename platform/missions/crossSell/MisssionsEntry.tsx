/*
 * Draws the compact mission card that the cross-sell lists use, in a wide form for a row and a
 * lower one for a column. The lists supply the mission, its place among the others and the
 * function for a press, so the card holds no state and does no tracking. In a row, a tag at the
 * left shows the position; in a column, a chevron at the right takes its place. The sizes here are
 * tied to the snapping and the placeholder in MissionCrossSellCards.
 */
import { PALETTE } from '@device/views/palette';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { LineIcon } from '@platform/ui/LineIcon';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { ImageBackground, Pressable, StyleSheet, View } from 'react-native';
import { ProgressBar } from '../cards/MissionProgress';
import type { MissionItem } from '../missionsApi';
import { getExpiryDateText } from '../texts';
import { MISSION_TYPE } from '../vocabulary';

/** Height of a card in a row. */
export const CARD_HEIGHT = normalize(74);

interface Props {
  mission: MissionItem;
  /**
   * Counted from 0. `Tag` adds 1 for display.
   */
  missionIndex: number;
  /**
   * Number of missions in the whole list, which is also the number of marks that `Tag` draws. The
   * tile for all missions isn't counted.
   */
  totalMissions: number;
  openMissionDetails: () => void;
  /**
   * Must match the list around the card: the row form has a fixed width for snapping, while the
   * column form takes the width it is given.
   */
  isVertical: boolean;
}

/** Short card of a mission. A press opens the details. */
export function MisssionsEntry(props: Props) {
  const { mission, missionIndex, totalMissions, openMissionDetails, isVertical } = props;
  // `comPtg` is a percentage, but `ProgressBar` gets a fraction: 45 becomes 0.45. A mission
  // without the field counts as 0, which avoids NaN in the division.
  const { mName, cType, comPtg = 0, prgTxt, expired, expiry } = mission;
  // The bar, its text and the divider appear together, only for missions of the type with
  // progress. For other types the line starts with the clock, so the divider never stands alone.
  return (
    <Pressable accessibilityRole="button" onPress={openMissionDetails}>
      <LinearGradient
        colors={COLORS.missionGradient}
        style={[styles.card, isVertical ? styles.vertical : styles.horizontal]}
      >
        {!isVertical && <Tag count={totalMissions} index={missionIndex} />}
        <View style={styles.texts}>
          <TextWithLogo
            logoStyle={styles.logo}
            numberOfLines={1}
            text={mName}
            type={fontType.BC_14}
            weight={FONTS.semiBold}
          />
          <View style={styles.row}>
            {cType === MISSION_TYPE.WITH_PROGRESS && (
              <>
                <View style={styles.bar}>
                  <ProgressBar height={8} progress={comPtg / 100} />
                </View>
                <VXText type={fontType.BC_11}>{prgTxt}</VXText>
                <View style={styles.divider} />
              </>
            )}
            <Image source={{ uri: CdnImages.expiryClock }} style={styles.clock} />
            <VXText color={COLORS.wildWatermelon} numberOfLines={1} type={fontType.BC_11}>
              {getExpiryDateText(false, expired, expiry)}
            </VXText>
          </View>
        </View>
        {isVertical && <LineIcon color={PALETTE.link} name="chevron-right" size={normalize(18)} />}
      </LinearGradient>
    </Pressable>
  );
}

/**
 * Left end of a card in the row: the label "MISSIONS FOR YOU", and below it the position of the
 * card, such as "2/5".
 */
function Tag({ index, count }: { index: number; count: number }) {
  // Draws one mark for each mission and turns the mark of this card into the pill. With `index` 0
  // and `count` 3, the marks are "1/3", dot, dot. A mark's place in the array can serve as its
  // key, since marks hold no state.
  return (
    <View style={styles.tagColumn}>
      <ImageBackground source={platformImages.missionsForYouTag} style={styles.tag}>
        <VXText style={styles.tagText} type={fontType.BC_10} weight={FONTS.semiBold}>
          {'MISSIONS\nFOR YOU'}
        </VXText>
      </ImageBackground>
      <View style={styles.marks}>
        {Array.from({ length: count }, (_, cardIndex) =>
          cardIndex === index ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: the marks are all alike.
            <View key={cardIndex} style={styles.pill}>
              <VXText color={COLORS.black1} type={fontType.BC_9} weight={FONTS.semiBold}>
                {`${index + 1}/${count}`}
              </VXText>
            </View>
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: the marks are all alike.
            <View key={cardIndex} style={styles.dot} />
          ),
        )}
      </View>
    </View>
  );
}

/**
 * `horizontal.width` and the row's gap of 4 add up to the snap interval: on a screen 390 wide, 350
 * + 4 = 354 = 390 - 36. Changing one of them alone makes the cards drift further from the snap
 * points with each swipe. `CARD_HEIGHT` is also the height of the placeholder, so a card that
 * grows beyond it moves the content below when it appears.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(10),
  },
  horizontal: {
    width: SCREEN_WIDTH - 40,
    minHeight: CARD_HEIGHT,
    paddingHorizontal: normalize(8),
  },
  vertical: { minHeight: normalize(64), paddingHorizontal: normalize(13) },
  texts: { flex: 1, gap: normalize(6) },
  logo: { width: normalize(14), height: normalize(14), transform: [{ translateY: normalize(2) }] },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(6) },
  bar: { width: 36 },
  divider: { width: 1, height: normalize(12), backgroundColor: 'rgba(255, 255, 255, 0.25)' },
  clock: { width: normalize(13), height: normalize(13) },
  tagColumn: { alignSelf: 'stretch', alignItems: 'center' },
  tag: { width: normalize(66), height: normalize(46), alignItems: 'center' },
  tagText: { marginTop: normalize(4), textAlign: 'center', lineHeight: normalize(14) },
  marks: { flexDirection: 'row', alignItems: 'center', gap: normalize(3) },
  pill: {
    paddingHorizontal: normalize(5),
    borderRadius: normalize(7),
    backgroundColor: PALETTE.link,
  },
  dot: {
    width: normalize(4),
    height: normalize(4),
    borderRadius: normalize(2),
    backgroundColor: COLORS.white14,
  },
});
