/*
 * Puts the configured states into display order by comparing a group number first and the name
 * second.
 */
import type { StateSelectConfig } from '@kyc/engine/uiConfig';
import { CATEGORY_BASED_ORDERING } from '@kyc/engine/vocabulary';

type StateList = StateSelectConfig['data']['stateList'];

/** Sorts by name. With CATEGORY_BASED_ORDERING, restricted states come last. */
export function sortStates({ stateList = [], orderingType }: StateSelectConfig['data']): StateList {
  const groupOf = ({ isRestricted }: StateList[number]) =>
    orderingType === CATEGORY_BASED_ORDERING && isRestricted ? 1 : 0;
  // Copied first because `sort` works in place and would reorder the configuration itself.
  return [...stateList].sort((a, b) => groupOf(a) - groupOf(b) || a.name.localeCompare(b.name));
}
