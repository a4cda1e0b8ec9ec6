/*
 * Builds the details page of one game from the record in the route params. The sections are
 * stacked in a scrolling area and all read that same record, while the support button stays below
 * the area. The list of hands or rounds is the part that its section requests separately. The tab
 * and the name of the game are handed on to the sections that need them and to support. Without a
 * record, only the header with its way back is shown.
 */
import { copyToClipboard } from '@device/links/clipboard';
import { PALETTE } from '@device/views/palette';
import { languagesJson, textsOf } from '@platform/config/languages';
import type { ScreenProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { showMessageHandler, snackbarMessageLength } from '@platform/core/utils/messages';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { LineIcon } from '@platform/ui/LineIcon';
import { DCSLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Breakdown } from './Breakdown';
import { Feedback } from './Feedback';
import { GameParts } from './GameParts';
import { formatNetAmount, titleOf, WON_COLOR } from './gameTexts';
import { Panel, Row } from './Panel';
import { contactSupport } from './support';
import { useStartTime } from './useStartTime';
import { GAME_TAB, type GameRecord } from './vocabulary';

const text = textsOf('gameDetails');

/** Shows the result, the fee and the winnings of a finished game, and offers support. */
export default function GameDetails({ navigation, route }: ScreenProps<'MyGamesDetails'>) {
  // The page can be opened without params. The fallback to the casual tab means that `GameParts`
  // sends no request.
  const { gameData, gameType = GAME_TAB.CASUAL_GAME, gameName = '' } = route.params ?? {};
  const goBack = () => navigation.goBack();
  // This component calls no hooks, so it may return early. A hook added below this line would run
  // in some renders only, which React doesn't allow; put it above, or into one of the sections.
  if (!gameData) {
    return <DefaultHeader goBack={goBack} />;
  }
  return (
    <View style={styles.screen}>
      <DefaultHeader goBack={goBack} pageNameCt={titleOf(gameData)} />
      <ScrollView contentContainerStyle={styles.content} style={styles.scrolling}>
        <View style={styles.result}>
          <Result game={gameData} />
          <Image
            fallback={platformImages.play_cash_game}
            source={{ uri: gameData.img }}
            style={styles.picture}
          />
        </View>
        <TableDetails game={gameData} />
        <Breakdown game={gameData} />
        <GameParts game={gameData} gameType={gameType} />
        <Feedback gameName={gameName} />
      </ScrollView>
      <RippleSurface
        onPress={() => contactSupport(gameData, gameType, gameName)}
        style={styles.support}
      >
        <VXText type={fontType.BC_16} weight={FONTS.semiBold}>
          {text('contactSupport')}
        </VXText>
      </RippleSurface>
    </View>
  );
}

/**
 * Shows "+ ₹46 Won", for example. Without money in the game, shows "Battle Lost", or "Battle Won"
 * and the discount credits won.
 */
function Result({ game }: { game: GameRecord }) {
  // `netwinnings` has no default, so a missing value reaches `formatNetAmount` as it is. The other
  // amounts count as 0 if missing.
  const { totalbuyin = 0, totalwinnings = 0, netwinnings, haswon, dcsWon = 0 } = game;
  // Either amount is enough: a game with a fee and no winnings is still a game for money, and so
  // is one with winnings and no fee.
  const hasMoney = totalbuyin !== 0 || totalwinnings !== 0;
  // `haswon` matters only in games for money. Otherwise the credits decide: with a `dcsWon` of 10
  // the battle is won and " + 10 " with the logo follows, with 0 it is lost and nothing follows.
  const outcome = hasMoney
    ? text(haswon ? 'hasWon' : 'hasLost')
    : text(dcsWon > 0 ? 'battleWon' : 'battleLost');
  return (
    <VXText style={styles.outcome} type={fontType.BC_24} weight={FONTS.semiBold}>
      {totalbuyin > 0 && (
        <VXText
          color={haswon ? WON_COLOR : COLORS.white}
          weight={FONTS.semiBold}
        >{`${formatNetAmount(netwinnings)} `}</VXText>
      )}
      {outcome}
      {dcsWon > 0 && (
        <>
          {` + ${dcsWon} `}
          <DCSLogo />
        </>
      )}
    </VXText>
  );
}

function TableDetails({ game }: { game: GameRecord }) {
  // The defaults keep the word "undefined" out of the texts below, which are built with template
  // strings.
  const { gamemode = '', table_id = '' } = game;
  const startTime = useStartTime(game);
  // The message waits for the clipboard, so a copy that fails isn't reported as done. The text
  // copied is the bare number, without the `#` that is shown in front of it.
  const copy = async () => {
    await copyToClipboard(table_id);
    showMessageHandler({
      title: languagesJson.getValue('withdrawCashNew', 'copyMessage'),
      duration: snackbarMessageLength.LENGT_SHORT,
      backgroundColor: COLORS.contestGreen,
    });
  };
  // `gamemode` comes from the record and isn't translated, unlike the words around it. It starts
  // both the heading and the label of the first row.
  return (
    <>
      <VXText type={fontType.BC_16} weight={FONTS.semiBold}>
        {`${gamemode} ${text('tableDetails')}`}
      </VXText>
      <Panel>
        <Row label={`${gamemode} ID`}>
          <RippleSurface
            accessibilityLabel={`Copy ${table_id}`}
            hitSlop={normalize(10)}
            onPress={() => void copy()}
            style={styles.copy}
          >
            <VXText type={fontType.BC_14}>{`#${table_id}`}</VXText>
            <LineIcon color={PALETTE.link} name="copy" size={normalize(16)} />
          </RippleSurface>
        </Row>
        <Row label={text('startedAt')}>
          <VXText type={fontType.BC_14}>{startTime}</VXText>
        </Row>
      </Panel>
    </>
  );
}

/**
 * `scrolling` takes the height that the header and the support button leave, which keeps the
 * button at the bottom however long the content is. `outcome` takes the width beside the picture,
 * so a long result wraps instead of pushing the picture out.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  scrolling: { flex: 1 },
  content: { paddingHorizontal: normalize(16), paddingBottom: normalize(16) },
  result: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    marginBottom: normalize(20),
    paddingVertical: normalize(16),
    borderBottomWidth: 1,
    borderColor: COLORS.jacarta,
  },
  outcome: { flex: 1 },
  picture: { width: normalize(50), height: normalize(50), resizeMode: 'contain' },
  copy: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  support: {
    alignItems: 'center',
    justifyContent: 'center',
    height: normalize(48),
    margin: normalize(16),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panelLight,
  },
});
