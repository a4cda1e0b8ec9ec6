import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, CONTEST_TYPE, MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { rootStore } from '@app/store/rootStore';
import { sendAction } from '@platform/core/store';
import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { Provider } from 'react-redux';
import { ContestFooterView } from './contest/ContestFooterView';
import { FooterView } from './FooterView';

test.each([
  ['a battle', <FooterView key="" isFreeGame={false} isLeaving={false} />, {}, 'Matching...'],
  [
    'a league game',
    <ContestFooterView key="" />,
    { battleType: BATTLE_TYPE.LEADERBOARD },
    'Inviting players for you',
  ],
  [
    'a contest',
    <ContestFooterView key="" />,
    {
      battleType: BATTLE_TYPE.CONTEST,
      contestDetails: { type: CONTEST_TYPE.POOLING, playerCount: 3 },
    },
    '3 Players joined',
  ],
])('the screen reader says that the search for %s has started', (_, footer, state, text) => {
  jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear();
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, {
    status: MATCH_STATUS.SEARCHING,
    ...state,
  } as unknown as BattleMatchStatus);
  render(<Provider store={rootStore}>{footer}</Provider>);
  expect(jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls).toEqual([[text]]);
});
