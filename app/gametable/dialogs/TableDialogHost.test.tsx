/*
 * Checks that `TableDialogHost` reports a new screen when one dialog takes the place of another.
 * Two empty dialogs are registered, the store switches between them, and the counter from
 * `useChanges` is compared.
 */
import { updateGameTableModal } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { registerAreas } from '@platform/core/area';
import { useChanges } from '@platform/core/dialogQueue';
import { act, render, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { TableDialogHost } from './TableDialogHost';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

const dialog = async () => ({ default: () => null });

test('a dialog that replaces another one blocks the second tap of a double tap', async () => {
  registerAreas({ tableDialogs: { LOADER: dialog, MATCH_CANCELLED_NETWORK: dialog } });
  const { result: changes } = renderHook(useChanges);
  render(
    <Provider store={rootStore}>
      <TableDialogHost />
    </Provider>,
  );
  await act(async () => updateGameTableModal('LOADER', 'CONNECTING'));
  // Read once the first dialog is open, because mounting the host and opening a dialog count as
  // well.
  const before = changes.current;
  await act(async () => updateGameTableModal('MATCH_CANCELLED_NETWORK', {}));
  expect(changes.current).toBeGreaterThan(before);
});
