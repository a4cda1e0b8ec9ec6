import type { BattleMatchStatus, BattlePlayer } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { rootStore } from '@app/store/rootStore';
import { sendAction } from '@platform/core/store';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { BattleView } from './BattleView';

test('an opponent without a profile picture fills the seat', () => {
  const players = [{ userId: 2, profileUrl: '' }] as BattlePlayer[];
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, {
    status: MATCH_STATUS.MATCH_FOUND,
    selfUserId: 1,
    players,
  } as BattleMatchStatus);
  render(
    <Provider store={rootStore}>
      <BattleView battleId={1} />
    </Provider>,
  );
  expect(screen.getByLabelText('Opponent: ready')).toBeTruthy();
});
