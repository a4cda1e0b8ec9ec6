/*
 * Requests the hands or rounds of one game and lists each with its net amount. The component
 * renders nothing until some have arrived, so the page around it needs no loading state for them,
 * and an empty answer leaves no empty panel.
 */
import { textsOf } from '@platform/config/languages';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useState } from 'react';
import { formatNetAmount, WON_COLOR } from './gameTexts';
import { type GamePart, getMyGamesDetails } from './historyApi';
import { Panel, Row } from './Panel';
import { GAME_TAB, type GameRecord, type GameTab, MY_GAMES_VARIANT } from './vocabulary';

const text = textsOf('gameDetails');
/**
 * The type `unknown[]` lets `includes` take the variant of a record whatever its type is. A game
 * of these variants sends no request.
 */
const VARIANTS_WITHOUT_PARTS: readonly unknown[] = [
  MY_GAMES_VARIANT.RUMMY_POOL,
  MY_GAMES_VARIANT.RUMMY_DEALS,
];

interface Props {
  game: GameRecord;
  gameType: GameTab;
}

/** Lists the hands or rounds of a rummy or poker game. Rara games have none. */
export function GameParts({ game, gameType }: Props) {
  const [parts, setParts] = useState<readonly GamePart[]>([]);
  const hasParts =
    gameType !== GAME_TAB.CASUAL_GAME && !VARIANTS_WITHOUT_PARTS.includes(game.sport_variant_id);
  // The effect depends on the id and not on the record, so a new object for the same game doesn't
  // cause another request.
  useEffect(() => {
    if (hasParts) {
      void getMyGamesDetails(game.id, gameType).then(setParts);
    }
  }, [hasParts, game.id, gameType]);

  if (parts.length === 0) {
    return null;
  }
  return (
    <Panel>
      <Row isStrong label={text(gameType === GAME_TAB.POKER ? 'handDetails' : 'gameDetails')} />
      {parts.map(({ gameid, netamount }) => (
        <Row key={gameid} label={gameid}>
          <VXText
            color={netamount > 0 ? WON_COLOR : COLORS.white}
            type={fontType.BC_14}
            weight={FONTS.medium}
          >
            {formatNetAmount(netamount)}
          </VXText>
        </Row>
      ))}
    </Panel>
  );
}
