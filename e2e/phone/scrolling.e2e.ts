/*
 * Looks for horizontal lists that a swipe can't move because a view around them takes the gesture.
 * `faultsOnScreen` finds the lists in the rendered tree, and `faultOf` climbs from each one
 * towards the root. The test gathers the faults of three screens and compares them once at the
 * end, so one failure can name lists of several screens. Only lists that are already rendered are
 * checked, so the test waits for texts of a screen first.
 */
import type { ReactTestInstance } from 'react-test-renderer';
import { testingLibrary } from './app';
import {
  killApp,
  type PhoneTestEnvironment,
  phone,
  phoneTest,
  preparePhone,
  press,
  see,
  startApp,
} from './phoneTest';

const isView = ({ type }: ReactTestInstance, name: string): boolean => String(type) === name;

/** Whether the component lets its list see touches before the views around it. */
const isGestureHandler = ({ type }: ReactTestInstance): boolean =>
  (type as { displayName?: string }).displayName === 'NativeViewGestureHandler';

/**
 * Returns why the player can't swipe through a horizontal list on Android, if a view around it takes
 * the swipes.
 */
function faultOf(list: ReactTestInstance): string | undefined {
  // The nearest matching view decides: a gesture handler between the list and a pager ends the
  // search without a fault, while one outside of the pager is not reached.
  for (let view = list.parent; view; view = view.parent) {
    if (isGestureHandler(view)) {
      return undefined;
    }
    if (isView(view, 'RNCViewPager')) {
      return 'a fast swipe changes the tab; use the lists of `pagerLists`';
    }
    if (isView(view, 'RCTScrollView') && view.props.horizontal && !list.props.nestedScrollEnabled) {
      return 'the list around it takes all swipes; set `nestedScrollEnabled`';
    }
  }
  return undefined;
}

function faultsOnScreen(): string[] {
  const lists = testingLibrary().screen.UNSAFE_root.findAll(
    (element) => isView(element, 'RCTScrollView') && element.props.horizontal,
  );
  return lists.flatMap((list) => {
    const fault = faultOf(list);
    const texts = list.findAll(({ type }) => String(type) === 'Text');
    // Only its first text identifies a list, so one without texts appears as "undefined".
    return fault ? [`"${texts[0]?.props.children}": ${fault}`] : [];
  });
}

/** Invites a friend, who joins on the same phone before the player signs in. */
async function inviteFriend(environment: PhoneTestEnvironment, mobile: string): Promise<void> {
  const { userId } = await environment.control<{ userId: number }>('signIn', { mobile });
  await preparePhone(environment, '9000000352');
  const body = JSON.stringify({ referral_code: `rara${userId}` });
  await fetch(`${environment.url}/api/auth/referralAttach`, { method: 'POST', body });
}

phoneTest('each horizontal list can be swiped, also inside of another one', async (environment) => {
  const mobile = '9000000351';
  await inviteFriend(environment, mobile);
  // Replaces the friend's session cookie and user ID, so that the app starts as the player who
  // sent the invitation.
  await preparePhone(environment, mobile);
  startApp();
  await see('All Battles');
  const faults = faultsOnScreen();
  await press('Referral');
  await see('Refer 3 friends, win 150');
  await see('Recently Joined');
  faults.push(...faultsOnScreen());
  killApp();

  const league = await environment.control<{ id: number }>('league', {
    state: 'LEADERBOARD_STARTED',
  });
  phone.link = `raratarvine://app/leaderboard?id=${league.id}`;
  startApp();
  await see('610 winners');
  faults.push(...faultsOnScreen());
  expect(faults).toEqual([]);
});
