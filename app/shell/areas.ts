import { gametable } from '@app/gametable/area';
import { league } from '@app/league/area';
import { lobby } from '@app/lobby/area';
import { matchmaking } from '@app/matchmaking/area';
import '@app/navigation/actions';
import { startWorkers } from '@app/store/rootStore';
import { account } from '@platform/account/area';
import { myGames } from '@platform/account/games/area';
import { profile } from '@platform/account/profile/area';
import { taxes } from '@platform/account/taxes/area';
import { allAreas, join } from '@platform/core/area';
import { kyc } from '@platform/kyc/area';
import { login } from '@platform/login/area';
import { missions } from '@platform/missions/area';
import { promotions } from '@platform/promotions/area';
import { referral } from '@platform/referral/area';
import { platformShell } from '@platform/shell/area';
import { ui } from '@platform/ui/area';
import { update } from '@platform/update/area';
import { shell } from './area';

/** Everything the app is made of; nothing else knows them all. */
join(
  shell,
  lobby,
  matchmaking,
  gametable,
  league,
  platformShell,
  login,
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
);
startWorkers(allAreas().flatMap(({ workers = [] }) => workers));
