export const ActionTypes = { SET_UPDATE_PROGRESS: 'SET_UPDATE_PROGRESS' } as const;

/**
 * Sets how much of the new app package has been downloaded: 0 at first, then strings from "0.00" to
 * "1.00".
 */
export function setUpdateProgress(payload: string | number) {
  return { type: ActionTypes.SET_UPDATE_PROGRESS, payload };
}
