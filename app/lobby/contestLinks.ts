/*
 * Turns app links into contest dialogs. `contestLinks` maps a link action to a handler built by
 * `forContests`, which reads the battle and the source from the link's string parameters and
 * passes them to the function that opens the dialog.
 */
import { IS_FREE_APP } from '@app/config/environment';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { CustomAction } from '@platform/core/appLinks';

const SOURCE = 'Deeplink_link';

type LinkHandler = (params: Record<string, string>) => boolean;

const forContests =
  (open: (battleId: number, source: string, params: Record<string, string>) => void): LinkHandler =>
  (params) => {
    // Contest links are meant for the paid build. In the free build they open the lobby.
    if (!IS_FREE_APP) {
      // `||` also replaces an empty `src`, not just a missing one.
      open(Number(params.templateId), params.src || SOURCE, params);
    }
    // True if a dialog was opened, false in the free build.
    return !IS_FREE_APP;
  };

export const contestLinks: Readonly<Record<string, LinkHandler>> = {
  [CustomAction.ZORVAK_INTRO]: forContests((battleId, source) =>
    updateDialogAction(MODAL_TYPE.CONTEST_INTRO, { battleId, source }),
  ),
  [CustomAction.CONTEST_CONFIRM]: forContests((battleId, source, { intro }) =>
    updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, {
      battleId,
      source,
      isIntro: Boolean(intro),
    }),
  ),
};
