import { textsOf } from '@platform/config/languages';
import { type DataOf, updateDialogState } from '@platform/core/actions/dialog';
import { fetchHamburgerProfileDataAction } from '@platform/core/actions/profile';
import { PlatformModalType } from '@platform/core/constants';
import { queueDialogAfterGame } from '@platform/core/dialogQueue';
import { triggerEvent } from '@platform/core/pageEvents';
import { MissionRoutes } from '@platform/core/routes';
import { dataChanged } from '@platform/core/serverData';
import { dispatchAction } from '@platform/core/store';
import { getMissionsAppType } from '@platform/core/utils/build';
import { showToastMessage } from '@platform/core/utils/messages';
import { trackMission } from '../events';
import {
  getClaimedMissionsList,
  getClaimMissionDetails,
  getClaimMissionReward,
  type MissionItem,
} from '../missionsApi';

export interface Claim extends Pick<MissionItem, 'id' | 'missionId' | 'mName' | 'cNm'> {
  /** Name of the page that shows the mission. */
  page: string;
  fromDetailsPage: boolean;
}

/** Checks whether the server has received a claim although its reply was lost. */
async function isClaimed(id: string): Promise<boolean> {
  const claimed = await getClaimedMissionsList(getMissionsAppType());
  return Boolean(claimed?.data?.list?.some((mission) => mission.id === id));
}

function showSuccessDialog(data: DataOf<'MISSION_CLAIM_SUCCESS'>): void {
  queueDialogAfterGame(() =>
    dispatchAction(updateDialogState({ type: PlatformModalType.MISSION_CLAIM_SUCCESS, data })),
  );
}

/**
 * Claims the reward of a completed mission, and returns whether this has succeeded. Shows a dialog
 * after a success, and a toast after a failure.
 */
export async function claimReward(claim: Claim): Promise<boolean> {
  const { id, missionId, mName, cNm, page, fromDetailsPage } = claim;
  const failureMessage = textsOf('gameMissions')('claimFailed');
  const details = await getClaimMissionDetails(id);
  if (!details?.status?.success) {
    showToastMessage(failureMessage);
    return false;
  }
  const reward = await getClaimMissionReward(id);
  // Without a reply the server may still have paid the reward.
  dataChanged('money');
  if (!(reward ? reward.status?.success : await isClaimed(id))) {
    showToastMessage(reward?.message || failureMessage);
    // Makes the pages reload their missions: this one may have expired, or been claimed on another
    // phone.
    triggerEvent('MISSION_CLAIM_SUCCESS', [page, MissionRoutes.MISSION_DETAILS]);
    return false;
  }
  const missionDetails = { id, missionId, missionType: cNm, fromDetailsPage };
  trackMission('MPF_MISSION_REWARD_CLAIM', {
    ...missionDetails,
    missionName: mName,
    parentScreen: page,
    claimDetails: details.data,
  });
  // The menu shows the number of open missions.
  dispatchAction(fetchHamburgerProfileDataAction());
  triggerEvent('MISSION_CLAIM_SUCCESS', page);
  showSuccessDialog({ ...missionDetails, reward: details.data?.txt1 });
  return true;
}
