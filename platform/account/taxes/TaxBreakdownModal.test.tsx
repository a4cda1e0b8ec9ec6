/*
 * Checks that the dialog recovers from a failed load: the first reply has HTTP status 200 but
 * reports failure in its body, and Retry sends a second request whose data replaces the error.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import TaxBreakdownModal from './TaxBreakdownModal';
import { fetchCurrentTdsBreakdown } from './tdsApi';

jest.mock('./tdsApi');
// Jest moves this call above the imports, so the factory has to load react-native itself.
jest.mock('./TaxBreakdown', () => {
  const { Text } = jest.requireActual('react-native');
  return { TaxBreakdown: () => <Text>The rows</Text> };
});

test('a tax breakdown that fails to load can be loaded by the Retry button', async () => {
  const body = { status: { success: true as const }, data: { nw: 5 } };
  jest
    .mocked(fetchCurrentTdsBreakdown)
    .mockResolvedValueOnce({ success: true, status: 200, body: { status: { success: false } } })
    .mockResolvedValueOnce({ success: true, status: 200, body });
  render(<TaxBreakdownModal data={{ isCurrentBreakdown: true }} onClose={jest.fn()} />);
  fireEvent.press(await screen.findByText('Retry'));
  await screen.findByText('The rows');
  expect(screen.queryByText('Retry')).toBeNull();
});
