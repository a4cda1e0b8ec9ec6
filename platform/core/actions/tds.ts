/*
 * Builds the action that carries a whole TDS record as its payload.
 */
import type { TdsRecord } from '../records';

export const actionTypes = { SET_WALLET_TDS_DATA: 'SET_WALLET_TDS_DATA' } as const;

export function setWAlletTdsData(payload: TdsRecord) {
  return { type: actionTypes.SET_WALLET_TDS_DATA, payload };
}
