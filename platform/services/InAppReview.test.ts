/*
 * Checks that a request on a forbidden screen waits for an allowed one, and that a second request
 * changes nothing. The class keeps its state in static fields, so another test here would start
 * with the dialog already shown.
 */
import { askForReview } from '@device/updates/storeReview';
import { InAppReview } from './InAppReview';

let mockRoute = 'GameTable';
jest.mock('@platform/core/navigation', () => ({ currentRoute: () => mockRoute }));
jest.mock('@device/updates/storeReview', () => ({ askForReview: jest.fn(async () => {}) }));

test('the rating dialog opens once, and only on an allowed screen', () => {
  InAppReview.setAllowedRoutes(['Lobby']);
  InAppReview.requestToShow();
  expect(askForReview).not.toHaveBeenCalled();
  mockRoute = 'Lobby';
  InAppReview.onNavigationStateChange();
  InAppReview.requestToShow();
  expect(askForReview).toHaveBeenCalledTimes(1);
});
