import { find, type PhoneTestEnvironment, touch } from './phoneTest';

/** Labels of the dice and of pawns that can move. */
const TAPS = ['Roll the dice', /^Move /];

/**
 * Makes all following games short: a computer player joins at once, and the result appears as
 * soon as each player has had this number of turns.
 */
export async function makeGamesShort(
  { control }: PhoneTestEnvironment,
  turns: number,
): Promise<void> {
  const rules = { mode: 'turns', turns, endsPlainly: true };
  await control('matchmaking', { shortest: 300, computersAfter: 300, rules });
  await control('tableTimes', { countdown: 500, longCountdown: 500, reveal: 100, noMove: 300 });
}

/** Waits until the player can roll or move, and returns the element to tap. */
export const awaitTurn = () => find(...TAPS);

/** Rolls the dice or moves a pawn, whichever is next. */
export const rollOrMove = async (): Promise<void> => touch(await awaitTurn());

/** Rolls and moves until the game's result appears. */
export async function playToTheEnd(): Promise<void> {
  while (true) {
    const next = await find('Score', ...TAPS);
    if (next.props.children === 'Score') {
      return;
    }
    await touch(next);
  }
}
