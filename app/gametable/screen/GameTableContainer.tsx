/*
 * Stacks everything the player sees during a game on the background picture, in an order that
 * decides what covers what. Most layers take no props here. This component reads just the player's
 * id and the battle template from the store, for the dice and the emojis, and works out afresh at
 * each render whether tooltips are allowed.
 */
import { boardImports } from '@app/assets/images';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { useAppSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { BackgroundImage } from '@app/ui/Image';
import { PreloadedPictures } from '@app/ui/PreloadedPictures';
import { StyleSheet } from 'react-native';
import { BoardTouchListener } from '../board/BoardTouchListener';
import { GameAnimations } from '../board/GameAnimations';
import { GameBoard } from '../board/GameBoard';
import { GameEvents } from '../board/GameEvents';
import { TouchableGameBoard } from '../board/TouchableGameBoard';
import { getTableSetting } from '../config';
import { DiceRoll } from '../dice/DiceRoll';
import { DiceWalkthroughController } from '../dice/DiceWalkthroughController';
import { GameEmoji } from '../emoji/GameEmoji';
import { AutoRoll } from '../hud/AutoRoll';
import { GameAnnouncements } from '../hud/GameAnnouncements';
import { GameID } from '../hud/GameID';
import { GameProfiler } from '../hud/GameProfiler';
import { GameProgressIndicator } from '../hud/GameProgressIndicator';
import { GameTableInfoLayer } from '../hud/GameTableInfoLayer';
import { GameTableTips } from '../hud/GameTableTips';
import { GameTableTopRow } from '../hud/GameTableTopRow';
import { TableNotices } from '../hud/TableNotices';
import { GamePawns } from '../pawns/GamePawns';
import { Profile } from '../player/Profile';
import { gamePictures } from './tablePictures';

/**
 * Neither source is in the store, so a change to one of them doesn't redraw the table. The answer
 * is brought up to date whenever the container renders for another reason.
 */
function hasToolTips(): boolean {
  // Also loads the controller, which then starts to read whether the player has ever rolled the dice.
  const isFirstRoll = DiceWalkthroughController.isWalkthroughActive();
  // `useVisitCount` raises the count when the player leaves the table, so the current visit isn't
  // in it yet. With a limit of 3, the visits that start at 0, 1 and 2 have tips, and the one that
  // starts at 3 has them only while the walkthrough is active.
  return isFirstRoll || gameTableVariables.TipsShownCount < getTableSetting('tipsShownLimit');
}

/** The layers of the table, the lowest first. Some use `zIndex` to be above later ones. */
export function GameTableContainer() {
  // The id is 0 until the store has the player's own. It is also the `key` of `DiceRoll`, so a
  // change from 0 to, say, 7 mounts new dice with fresh state instead of handing the old ones
  // another player.
  const homePlayerId = useAppSelector(({ gameTable }) => gameTable.userInfo.playerId ?? 0);
  const battleTemplate = useAppSelector(({ gameSearch }) => gameSearch.gameState.battleTemplate);
  return (
    <BackgroundImage source={boardImports.tableBackground} style={styles.table}>
      <GameBoard />
      <AutoRoll />
      <GameTableTopRow />
      <GameTableTips />
      <GamePawns />
      <Profile />
      <GameProgressIndicator />
      <GameAnimations />
      <TouchableGameBoard />
      <GameProfiler />
      {ConfigUtils.isEmojiEnabledForTemplate(battleTemplate) && <GameEmoji />}
      <GameID />
      <TableNotices hasToolTips={hasToolTips()} />
      <DiceRoll key={homePlayerId} playerId={homePlayerId} userHome={1} />
      <GameEvents />
      <GameAnnouncements />
      <BoardTouchListener />
      <GameTableInfoLayer />
      <PreloadedPictures pictures={gamePictures} />
    </BackgroundImage>
  );
}

const styles = StyleSheet.create({ table: { flex: 1 } });
