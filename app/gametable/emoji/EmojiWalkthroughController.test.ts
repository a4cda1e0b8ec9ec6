import { remoteConfigTypes } from '@app/config/remoteConfigTypes';
import { PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { updateTable } from '@app/store/table/updateTable';
import { configEntries } from '@platform/config/remoteConfig';
import { EmojiWalkthroughController, hideEmojiFtux } from './EmojiWalkthroughController';

const ME = 1;
const OTHER = 2;

/** Whose button asks for attention; it has done so after this. */
function nudged(): number | undefined {
  const { emojiFtux } = rootStore.getState().gameTable;
  hideEmojiFtux();
  return emojiFtux?.forPlayerId;
}

function newGame(guide: EmojiWalkthroughController): (turnId: number, playerId: number) => void {
  guide.onGameStart();
  hideEmojiFtux();
  return (turnId, playerId) => guide.onTurnIdUpdate(turnId, String(ME), String(playerId));
}

const player = { playerState: PLAYER_STATE.PLAYER_READY };

beforeAll(() => {
  const config = { emojis: { emojisEnabled: true, enableAcrossAllTemplates: true } };
  configEntries.set(remoteConfigTypes.RARA_APP_CONFIG, { config, brand: '', appType: '' });
  updateTable('GAME_STATE', {
    userInfo: { playerId: ME },
    players: { [ME]: player, [OTHER]: player },
  });
});

test('suggests an answer to what happens, once a game and never in the own turn', () => {
  const guide = new EmojiWalkthroughController();
  const turn = newGame(guide);
  turn(1, OTHER);
  expect(nudged()).toBeUndefined();

  // A kill in the own turn waits for the opponent's.
  turn(2, ME);
  guide.onKilled(OTHER);
  expect(nudged()).toBeUndefined();
  turn(3, OTHER);
  expect(nudged()).toBe(ME);
  turn(5, OTHER);
  expect(nudged()).toBe(OTHER);

  guide.onKilled(ME);
  expect(nudged()).toBe(ME);
  guide.onKilled(ME);
  expect(nudged()).toBeUndefined();
  guide.onUserSafeZone(OTHER);
  expect(nudged()).toBe(OTHER);
});

test('stops after three games, and begins each one afresh', () => {
  const guide = new EmojiWalkthroughController();
  const seen = [1, 2, 3, 4].map(() => {
    const turn = newGame(guide);
    turn(1, ME);
    guide.onKilled(ME);
    turn(2, OTHER);
    return nudged();
  });
  expect(seen).toEqual([ME, ME, ME, undefined]);
});

test('what was held back in one game is not said in the next', () => {
  const guide = new EmojiWalkthroughController();
  newGame(guide)(1, ME);
  guide.onKilled(ME);
  newGame(guide)(1, OTHER);
  expect(nudged()).toBeUndefined();
});

test('a hint is over once it has been followed, on the button that it was for', () => {
  const guide = new EmojiWalkthroughController();
  for (const [tapped, expected] of [
    [ME, OTHER],
    [OTHER, undefined],
  ] as const) {
    newGame(guide)(5, OTHER);
    guide.onEmojiTap(tapped);
    expect(nudged()).toBe(expected);
  }
});
