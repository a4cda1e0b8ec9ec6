import { phoneTest, startApp } from './phoneTest';

/** Fields of `Area` that contain lazy components: functions that load a component's code. */
const FIELDS = [
  'screens',
  'dialogs',
  'lobbyDialogs',
  'tableDialogs',
  'widgets',
  'inserts',
] as const;

phoneTest('the code of all screens, dialogs and widgets can be loaded on a phone', async () => {
  startApp();
  const { allAreas } = require('@platform/core/area') as typeof import('@platform/core/area');
  const loaders = allAreas().flatMap((area) =>
    FIELDS.flatMap((name) => Object.values(area[name] ?? {})),
  );
  for (const load of loaders) {
    await load();
  }
});
