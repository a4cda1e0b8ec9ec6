/*
 * Lists the platform's areas and registers them as a side effect of being imported, so a plain
 * `import './areas'` is enough.
 */
import { account } from '@platform/account/area';
import { myGames } from '@platform/account/games/area';
import { profile } from '@platform/account/profile/area';
import { taxes } from '@platform/account/taxes/area';
import { registerAreas } from '@platform/core/area';
import { kyc } from '@platform/kyc/area';
import { location } from '@platform/location/area';
import { login } from '@platform/login/area';
import { missions } from '@platform/missions/area';
import { promotions } from '@platform/promotions/area';
import { referral } from '@platform/referral/area';
import { ui } from '@platform/ui/area';
import { update } from '@platform/update/area';
import { platformShell } from './area';

/**
 * All areas of the platform. The areas of the app are registered later, by `app/shell/areas.ts`.
 */
export const platformAreas = [
  platformShell,
  login,
  location,
  account,
  myGames,
  profile,
  taxes,
  kyc,
  promotions,
  missions,
  referral,
  update,
  ui,
];
// Runs when the module is first loaded; later imports get the same list and don't register again.
// An area missing from the list isn't registered here.
registerAreas(...platformAreas);
