/*
 * Checks what happens to data and pending promises when the shared `playerLifetime` ends. The same
 * object serves one player after another, so the tests also use it after `end`.
 */
import { registerAreas } from './area';
import { playerLifetime } from './lifetime';

test('resettable data is reset after all callbacks for the end, even if one of them throws', () => {
  const player = playerLifetime.createResettable(() => ({ name: '', friends: [] as string[] }));
  const namesAtEnd: string[] = [];
  playerLifetime.onEnd(() => {
    throw new Error('Broken');
  });
  registerAreas({ clearPlayerData: () => namesAtEnd.push(player.name) });
  for (const name of ['Asha', 'Ravi']) {
    player.name = name;
    player.friends.push('Meera');
    playerLifetime.end();
    expect(player).toEqual({ name: '', friends: [] });
  }
  expect(namesAtEnd).toEqual(['Asha', 'Ravi']);
});

test('promises never settle if the player signs out before', async () => {
  const onSettled = jest.fn();
  const results = [Promise.resolve('late'), Promise.reject(new Error('late'))];
  for (const result of results) {
    // The promises are already settled, but their callbacks can't run before this synchronous code
    // finishes, so `end` still comes first.
    playerLifetime.settleUnlessEnded(result).then(onSettled, onSettled);
  }
  playerLifetime.end();
  // Wrapped after the end, this promise belongs to the next player's time and settles normally.
  expect(await playerLifetime.settleUnlessEnded(Promise.resolve('in time'))).toBe('in time');
  await new Promise(setImmediate);
  expect(onSettled).not.toHaveBeenCalled();
});
