import { join } from './area';
import { playerLifetime } from './lifetime';

test('an end renews what is kept, after those who still need it, whatever fails', () => {
  const kept = playerLifetime.keep(() => ({ name: '', friends: [] as string[] }));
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
