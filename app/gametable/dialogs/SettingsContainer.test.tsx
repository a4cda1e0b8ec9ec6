/*
 * Presses both switches of the settings dialog, then checks the stored values and the analytics
 * calls. It works on the real store and settings and relies on both switches being on at the
 * start.
 */
import { mixpanelEvent } from '@app/config/analytics';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import SettingsContainer from './SettingsContainer';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@app/config/analytics', () => ({
  ...jest.requireActual('@app/config/analytics'),
  mixpanelEvent: jest.fn(),
}));

test('each switch changes and tracks only its own setting', async () => {
  render(
    <Provider store={rootStore}>
      <SettingsContainer info={undefined} onClose={() => {}} />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Sound'));
  // The empty `act` lets pending promises, and the renders they cause, finish before the next
  // press.
  await act(async () => {});
  fireEvent.press(screen.getByLabelText('Vibrate'));
  await act(async () => {});
  expect(gameTableVariables).toMatchObject({ SoundEnabled: false, VibrateEnabled: false });
  // The whole list of calls is compared, so an event for the vibrate switch or a second one for
  // sound would fail the test.
  expect(jest.mocked(mixpanelEvent).mock.calls).toEqual([['MPF_SOUND_TOGGLED', { state: false }]]);
});
