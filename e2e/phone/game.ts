import { find, type PhoneTestEnvironment, touch } from './phoneTest';

const TAPS = ['Roll the dice', /^Move /];

/** Games of so many turns each, at once against a computer; the result follows the last turn. */
export async function playQuickly({ control }: PhoneTestEnvironment, turns: number): Promise<void> {
  const rules = { mode: 'turns', turns, endsPlainly: true };
  await control('matchmaking', { shortest: 300, computersAfter: 300, rules });
  await control('tableTimes', { countdown: 500, longCountdown: 500, reveal: 100, noMove: 300 });
}

/** The player is at the table and has the turn. */
export const awaitTurn = () => find(...TAPS);

/** Rolls or moves. */
export const tapOnce = async (): Promise<void> => touch(await awaitTurn());

/** Rolls and moves, one tap at a time, until the result shows. */
export async function playToTheEnd(): Promise<void> {
  while (true) {
    const next = await find('Score', ...TAPS);
    if (next.props.children === 'Score') {
      return;
    }
    await touch(next);
  }
}
