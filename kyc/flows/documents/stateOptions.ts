import type { StateSelectConfig } from '@kyc/engine/uiConfig';
import { CATEGORY_BASED_ORDERING } from '@kyc/engine/vocabulary';

type StateList = StateSelectConfig['data']['stateList'];

/** By name; ordered by category, those that can't be chosen stand last. */
export function sortStates({ stateList = [], orderingType }: StateSelectConfig['data']): StateList {
  const rank = ({ isRestricted }: StateList[number]) =>
    orderingType === CATEGORY_BASED_ORDERING && isRestricted ? 1 : 0;
  return [...stateList].sort((a, b) => rank(a) - rank(b) || a.name.localeCompare(b.name));
}
