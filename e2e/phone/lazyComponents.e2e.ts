import { phoneTest, startApp } from './phoneTest';

const TABLES = [
  'screens',
  'dialogs',
  'lobbyDialogs',
  'tableDialogs',
  'widgets',
  'inserts',
] as const;

phoneTest('whatever opens later finds all of its code on a phone', async () => {
  startApp();
  const { allAreas } = require('@platform/core/area') as typeof import('@platform/core/area');
  const parts = allAreas().flatMap((area) =>
    TABLES.flatMap((name) => Object.values(area[name] ?? {})),
  );
  for (const load of parts) {
    await load();
  }
});
