import { twoWay } from '@platform/core/enumeration';

/**
 * Kind of entry that is joined: a battle or contest of the lobby (CASH_GAME), or a league
 * (TOURNAMENT).
 */
export const SCREEN = { CASH_GAME: 'CASH_GAME', TOURNAMENT: 'TOURNAMENT' } as const;

export const TAG_TYPE = twoWay({ CENTER_TOP: 1, TOP_RIGHT: 2 });

export const GET_APP_ACTION = twoWay({ AD_BUTTON: 1, AD_BANNER: 2 });
