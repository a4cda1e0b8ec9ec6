import { BUTTON_STATE, type ButtonState, type League, matchesLeftOf } from '../rules';

/** Returns a hint on what the player can do next, or "" if there is none. */
export function getInfoText(state: ButtonState, league: League, hasNotifications: boolean): string {
  switch (state) {
    case BUTTON_STATE.PLAY: {
      const left = matchesLeftOf(league) ?? 0;
      if (left === league.totalMatches) {
        return 'Play your first game and set a high score!';
      }
      return left > 0 ? 'Play your next game and improve your best score' : '';
    }
    case BUTTON_STATE.REJOIN:
      return 'Maximize your winnings by making another entry';
    case BUTTON_STATE.JOINED:
      return hasNotifications ? 'You will be notified once the league starts' : '';
    case BUTTON_STATE.JOIN:
      return 'Join the league to win big prizes!';
    default:
      return '';
  }
}
