import { clearAsyncStorage } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { declineSearch, isDeclined } from './declinedSearch';

test('what one player has declined, the next one on this phone may search', async () => {
  declineSearch(5002);
  expect(await isDeclined('5002')).toBe(true);
  expect(await isDeclined('5003')).toBe(false);
  playerLifetime.end();
  await clearAsyncStorage();
  expect(await isDeclined('5002')).toBe(false);
});
