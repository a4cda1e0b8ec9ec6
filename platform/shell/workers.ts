import { account } from '@platform/account/area';
import { login } from '@platform/login/area';
import { update } from '@platform/update/area';
import { platformShell } from './area';

/** All background work of the platform, for apps that start it themselves. */
export const platformSagas = [platformShell, login, account, update].flatMap(
  ({ workers = [] }) => workers,
);
