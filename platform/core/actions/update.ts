export const ActionTypes = { SET_UPDATE_PROGRESS: 'SET_UPDATE_PROGRESS' } as const;

/** How much of the new app package has arrived: 0, then texts from "0.00" to "1.00". */
export function setUpdateProgress(payload: string | number) {
  return { type: ActionTypes.SET_UPDATE_PROGRESS, payload };
}
