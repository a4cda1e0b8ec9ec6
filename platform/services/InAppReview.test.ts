import { askForReview } from '@device/updates/storeReview';
import { InAppReview } from './InAppReview';

let mockRoute = 'GameTable';
jest.mock('@platform/core/navigation', () => ({ currentRoute: () => mockRoute }));
jest.mock('@device/updates/storeReview', () => ({ askForReview: jest.fn(async () => {}) }));

test('the store asks once, in the lobby, after a happy moment', () => {
  InAppReview.setAllowedRoutes(['Lobby']);
  InAppReview.requestToShow();
  expect(askForReview).not.toHaveBeenCalled();
  mockRoute = 'Lobby';
  InAppReview.onNavigationStateChange();
  InAppReview.requestToShow();
  expect(askForReview).toHaveBeenCalledTimes(1);
});
