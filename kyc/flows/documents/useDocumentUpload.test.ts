/*
 * Checks that pressing the main button on a refused document discards the edits made to it. The
 * test brings the hook into the refused state, empties a field, presses the button, and then asks
 * `isPrimaryCTADisabled` about the state that is left.
 */
import { Bootstrap } from '@kyc/engine/Bootstrap';
import type { DocumentConfig, UIConfig } from '@kyc/engine/uiConfig';
import { act, renderHook } from '@testing-library/react-native';
import { applyEdit, isPrimaryCTADisabled } from './uploadState';
import { useDocumentUpload } from './useDocumentUpload';

jest.mock('@kyc/engine/trackEvent', () => ({ trackEvent: jest.fn() }));
jest.mock('../screenHooks', () => ({ useRunWhenFocused: () => () => {} }));

test('a field that was cleared on a refused document does not block the upload of new pictures', async () => {
  const config = {
    fields: { name: { key: 'name' } },
    requiredDocumentSides: ['FRONT'],
  } as unknown as DocumentConfig;
  Bootstrap.setUIConfig({ voter: config } as unknown as UIConfig);
  const { result } = renderHook(() => useDocumentUpload({ documentTypeString: 'voter' }));
  act(() => result.current.change({ showReupload: true }));
  const cleared = { name: 'name', key: 'name', value: '' };
  act(() => result.current.setState((before) => applyEdit(before, 'voter', cleared, config)));
  // Each step reads `result.current` again, because the handler closes over the state of its own
  // render and must see `showReupload`.
  await act(() => result.current.handlePrimaryCTAPress());
  const newPictures = { hasFront: true, hasBack: false, isExtractionPerformed: false };
  expect(isPrimaryCTADisabled(result.current.state, newPictures, config)).toBe(false);
});
