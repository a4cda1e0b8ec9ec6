/*
 * Checks the two meanings of the cross: it starts the search as long as the fee is unchanged, and
 * otherwise only closes the dialog. The second test works on the shared store, where it lists a
 * battle, opens the dialog and raises the fee before the press.
 */
import { LOBBY_ACTIONS } from '@app/store/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { sendAction } from '@platform/core/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import HowToPlay from './HowToPlay';

jest.mock('@device/dialogs/toast');
jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

test('the label of the close button says whether a press starts the search', () => {
  const info = (fromSearch: boolean) =>
    ({ fromSearch, battleId: 7 }) as ComponentProps<typeof HowToPlay>['info'];
  const { rerender } = render(<HowToPlay info={info(true)} onClose={() => {}} />);
  expect(screen.queryByLabelText('Close')).toBeNull();
  screen.getByLabelText('Close and start searching');
  rerender(<HowToPlay info={info(false)} onClose={() => {}} />);
  screen.getByLabelText('Close');
});

test('the close button does not accept a fee that has changed', async () => {
  const setFee = (entryValue: number) =>
    sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [{ battleID: 7, entryValue }] as never);
  // The order matters: the store holds 10 when the dialog creates its fee check, and 20 by the
  // time of the press, so the check has to fail.
  setFee(10);
  const onClose = jest.fn();
  const info = { fromSearch: true, battleId: 7 } as ComponentProps<typeof HowToPlay>['info'];
  updateDialogAction(MODAL_TYPE.CASH_GAME_HOW_TO_PLAY, info);
  render(<HowToPlay info={info} onClose={onClose} />);
  setFee(20);
  await act(async () => fireEvent.press(screen.getByLabelText('Close and start searching')));
  expect(onClose).not.toHaveBeenCalled();
  // The failed check has changed the label, and this press closes without another check.
  fireEvent.press(screen.getByLabelText('Close'));
  expect(onClose).toHaveBeenCalledTimes(1);
});
