/*
 * Lets a player leave a battle search while the join or leave call is slow, refused or failing,
 * and compares his bookings with the searches he really took part in. Each walk gets its player
 * from openLobby and presses Play, with delays for the calls set beforehand through house.control.
 * Where a search is meant to go on, the walk ends it with `endSearch` and waits for a turn, which
 * proves that the search was still alive.
 */
import { awaitNewLine, awaitTurn, booked, cancelSearch, staysAway } from './game';
import type { House, Player } from './kit';
import type { Walk } from './run';

const JOIN = 'api/casual/v3/battleJoin';
const LEAVE = 'api/casual/v3/battleLeave';

/** Nobody comes to play unless the walk says so. */
async function openLobby(house: House, mobile: string): Promise<Player> {
  // Without this a computer could join as opponent and end the search before the walk has
  // cancelled it.
  await house.control('matchmaking', { computersAfter: null });
  const player = await house.phone({ signedIn: mobile, knowsRules: true });
  await player.see('All Battles');
  return player;
}

/**
 * The delay is in milliseconds and applies to calls made after this one, so it has to be set
 * before the button is pressed.
 */
const arriveLate = (house: House, path: string, delay: number) =>
  house.control('fail', { path, late: true, delay });

export const walks: Walk[] = [
  {
    name: 'a join that arrives after he has cancelled and opened the app anew costs nothing',
    async run(house) {
      const mobile = '9000000601';
      const player = await openLobby(house, mobile);
      // Nine seconds leave room for the cancel and the reload before the join arrives.
      await arriveLate(house, JOIN, 9000);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await player.page.waitForTimeout(500);
      await cancelSearch(player);
      await player.page.reload();
      await player.see('All Battles');
      // The late join still takes the fee, so the right result is a fee with its refund, not an
      // empty list.
      await booked(house, mobile, 'fee -10', 'refund 10');
      await player.see('All Battles');
      await staysAway(player.page.getByText('Matching...'));
    },
  },
  {
    name: 'a join that arrives after he has gone back to the lobby is left, and the next one counts',
    async run(house) {
      const mobile = '9000000602';
      const player = await openLobby(house, mobile);
      // Pulling the cable interrupts a join that is still on its way, so the app can't know yet
      // whether the fee was taken.
      await arriveLate(house, JOIN, 6000);
      await arriveLate(house, LEAVE, 3000);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      player.cable.pull();
      await player.see('You have a poor internet connection.');
      await player.press('Go to lobby');
      await player.see('All Battles');
      // The wait begins before the cable is plugged in, or a quick new connection could go
      // unnoticed.
      const isBack = awaitNewLine(player, '/lobby');
      player.cable.plugIn();
      await isBack;
      await player.press('Play for ₹25');
      // In sum 25 is paid: the 10 of the abandoned search has come back, and the new search is
      // charged once.
      await booked(house, mobile, 'fee -10', 'refund 10', 'fee -25');
      await player.see('Matching...');
      // The leave of the first battle must not end the search for the second.
      await staysAway(player.page.getByText('No players found'));
      await house.control('endSearch', { mobile });
      await awaitTurn(player);
    },
  },
  {
    name: 'who cancels and presses Play again for the same battle is searched for until he is found',
    async run(house) {
      const mobile = '9000000603';
      const player = await openLobby(house, mobile);
      // The join takes 2 s and the leave 3 s, so Play is pressed again close to the time when the
      // first search is being settled.
      await arriveLate(house, JOIN, 2000);
      await arriveLate(house, LEAVE, 3000);
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await cancelSearch(player);
      await player.see('All Battles');
      await player.press('Play for ₹10');
      // The last fee has no refund after it, which shows that the leave hit the first search and
      // not the second for the same battle.
      await booked(house, mobile, 'fee -10', 'refund 10', 'fee -10');
      await player.see('Matching...');
      await staysAway(player.page.getByText('This search has ended'));
      await house.control('endSearch', { mobile });
      await awaitTurn(player);
    },
  },
  {
    name: 'the search stays on screen until the server has let him go, and no longer',
    async run(house) {
      const mobile = '9000000604';
      const player = await openLobby(house, mobile);
      await player.press('Play for ₹10');
      // The refusal has to meet a search that has been paid for, so the fee is awaited first.
      await booked(house, mobile, 'fee -10');
      await house.control('joinStatus', { call: 'battleLeave', statusCode: 1, message: 'Not now' });
      await cancelSearch(player);
      await player.see('Not now');
      await player.see('Matching...');
      // It is tried again before he hears of it.
      await house.control('fail', { path: LEAVE, times: 2 });
      await cancelSearch(player);
      await player.see('Game leave failed. Please try again.');
      await player.see('Matching...');
      // The two failures are spent by now, and this attempt reaches the server undisturbed.
      await cancelSearch(player);
      await player.see('All Battles');
      // Neither the refused leave nor the failed ones may add a refund of their own.
      await booked(house, mobile, 'fee -10', 'refund 10');
    },
  },
];
