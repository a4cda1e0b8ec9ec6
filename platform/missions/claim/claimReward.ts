import { textsOf } from '@platform/config/languages';
import { type DataOf, updateDialogState } from '@platform/core/actions/dialog';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { PlatformModalType } from '@platform/core/constants';
import { queueDialogAfterGame } from '@platform/core/dialogQueue';
import { triggerEvent } from '@platform/core/pageEvents';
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
  /** The page that shows the mission. */
  page: string;
  fromDetailsPage: boolean;
}

/** Whether a claim has arrived whose answer has not. */
async function isClaimed(id: string): Promise<boolean> {
  const claimed = await getClaimedMissionsList(getMissionsAppType());
  return Boolean(claimed?.data?.list?.some((mission) => mission.id === id));
}

/** Opens on whichever screen the player is by then. */
function congratulate(data: DataOf<'MISSION_CLAIM_SUCCESS'>): void {
  queueDialogAfterGame(() =>
    dispatchAction(updateDialogState({ type: PlatformModalType.MISSION_CLAIM_SUCCESS, data })),
  );
}

/** Fetches a reward and tells of it; answers whether it has come. */
export async function claimReward(claim: Claim): Promise<boolean> {
  const { id, missionId, mName, cNm, page, fromDetailsPage } = claim;
  const failed = textsOf('gameMissions')('claimFailed');
  const details = await getClaimMissionDetails(id);
  if (!details?.status?.success) {
    showToastMessage(failed);
    return false;
  }
  const reward = await getClaimMissionReward(id);
  if (!(reward ? reward.status?.success : await isClaimed(id))) {
    showToastMessage(reward?.message || failed);
    // Claimed on another phone, or over: what the page shows is out of date.
    triggerEvent('MISSION_CLAIM_SUCCESS', page);
    return false;
  }
  const known = { id, missionId, missionType: cNm, fromDetailsPage };
  trackMission('MPF_MISSION_REWARD_CLAIM', {
    ...known,
    missionName: mName,
    parentScreen: page,
    claimDetails: details.data,
  });
  dispatchAction(fetchCurrentBalanceAction());
  triggerEvent('MISSION_CLAIM_SUCCESS', page);
  congratulate({ ...known, reward: details.data?.txt1 });
  return true;
}
