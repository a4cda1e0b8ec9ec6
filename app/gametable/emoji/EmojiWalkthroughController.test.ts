/*
 * Checks when `EmojiWalkthroughController` nudges an emoji button, by playing short games between
 * two players. The tests call the controller's event methods directly and read the result from
 * `emojiFtux` in the real store, which they share. Reading a nudge also clears it, so each
 * expectation sees only what happened since the last one.
 */
import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { updateTable } from '@app/store/table/updateTable';
import { configEntries } from '@platform/config/remoteConfig';
import { EmojiWalkthroughController, hideEmojiFtux } from './EmojiWalkthroughController';

const ME = 1;
const OTHER = 2;

/** Returns the player whose emoji button is nudged, and ends the nudge. */
function takeNudgedPlayer(): number | undefined {
  const { emojiFtux } = rootStore.getState().gameTable;
  hideEmojiFtux();
  return emojiFtux?.forPlayerId;
}

/**
 * `onGameStart` leaves `emojiFtux` alone, so a nudge from an earlier game has to be hidden here.
 */
function newGame(
  controller: EmojiWalkthroughController,
): (turnId: number, playerId: number) => void {
  controller.onGameStart();
  hideEmojiFtux();
  return (turnId, playerId) => controller.onTurnIdUpdate(turnId, String(ME), String(playerId));
}

const player = { playerState: PLAYER_STATE.PLAYER_READY };

// The home player's id must be in the store before any event, because triggers do nothing while it
// is undefined.
beforeAll(() => {
  const config = { emojis: { emojisEnabled: true, enableAcrossAllTemplates: true } };
  configEntries.set(remoteConfigTypes.RARA_APP_CONFIG, { config, brand: '', appType: '' });
  updateTable('GAME_STATE', {
    userInfo: { playerId: ME },
    players: { [ME]: player, [OTHER]: player },
  });
});

test('each trigger nudges a button once per game, and never during the own turn', () => {
  const controller = new EmojiWalkthroughController();
  const turn = newGame(controller);
  turn(1, OTHER);
  expect(takeNudgedPlayer()).toBeUndefined();

  // After a kill in the own turn, the nudge waits for the opponent's turn.
  turn(2, ME);
  controller.onKilled(OTHER);
  expect(takeNudgedPlayer()).toBeUndefined();
  turn(3, OTHER);
  // Only the turn-count trigger can nudge ME here, as the kill of OTHER nudges OTHER's button.
  expect(takeNudgedPlayer()).toBe(ME);
  turn(5, OTHER);
  expect(takeNudgedPlayer()).toBe(OTHER);

  controller.onKilled(ME);
  expect(takeNudgedPlayer()).toBe(ME);
  // The same trigger is now used up, while `onUserSafeZone` below has its own.
  controller.onKilled(ME);
  expect(takeNudgedPlayer()).toBeUndefined();
  controller.onUserSafeZone(OTHER);
  expect(takeNudgedPlayer()).toBe(OTHER);
});

test('a trigger works again in each game, but there are no nudges after the third game', () => {
  const controller = new EmojiWalkthroughController();
  const seen = [1, 2, 3, 4].map(() => {
    const turn = newGame(controller);
    // In the own turn the kill is only queued, and turn 2 shows it.
    turn(1, ME);
    controller.onKilled(ME);
    turn(2, OTHER);
    return takeNudgedPlayer();
  });
  expect(seen).toEqual([ME, ME, ME, undefined]);
});

test('a nudge that still waits at the end of a game is not shown in the next game', () => {
  const controller = new EmojiWalkthroughController();
  newGame(controller)(1, ME);
  controller.onKilled(ME);
  // Turn 1 of OTHER would show a queued nudge if `onGameStart` hadn't emptied the queue.
  newGame(controller)(1, OTHER);
  expect(takeNudgedPlayer()).toBeUndefined();
});

test('sending an emoji ends the nudge of the button that was used, but not of another one', () => {
  const controller = new EmojiWalkthroughController();
  for (const [tapped, expected] of [
    [ME, OTHER],
    [OTHER, undefined],
  ] as const) {
    // Throwables are handled last in a turn update, so at turn 5 OTHER's button holds the nudge.
    newGame(controller)(5, OTHER);
    controller.onEmojiTap(tapped);
    expect(takeNudgedPlayer()).toBe(expected);
  }
});
