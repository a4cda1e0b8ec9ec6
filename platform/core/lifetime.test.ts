import { join } from './area';
import { playerLifetime } from './lifetime';

test('an end renews what is kept, after those who still need it, whatever fails', () => {
  const kept = playerLifetime.createResettable(() => ({ name: '', friends: [] as string[] }));
  const seen: string[] = [];
  playerLifetime.onEnd(() => {
    throw new Error('Broken');
  });
  join({ forget: () => seen.push(kept.name) });
  for (const name of ['Asha', 'Ravi']) {
    kept.name = name;
    kept.friends.push('Meera');
    playerLifetime.end();
    expect(kept).toEqual({ name: '', friends: [] });
  }
  expect(seen).toEqual(['Asha', 'Ravi']);
});

test('what ends after its player has left is told to nobody', async () => {
  const told = jest.fn();
  const answers = [Promise.resolve('late'), Promise.reject(new Error('late'))];
  for (const answer of answers) {
    playerLifetime.settleUnlessEnded(answer).then(told, told);
  }
  playerLifetime.end();
  expect(await playerLifetime.settleUnlessEnded(Promise.resolve('in time'))).toBe('in time');
  await new Promise(setImmediate);
  expect(told).not.toHaveBeenCalled();
});
