/*
 * Assembles the app when it is imported: registers its areas, starts their workers and, in
 * development, logs unreachable screens.
 */
import { gametable } from '@app/gametable/area';
import { league } from '@app/league/area';
import { lobby } from '@app/lobby/area';
import { matchmaking } from '@app/matchmaking/area';
import '@app/navigation/actions';
import { startWorkers } from '@app/store/rootStore';
import { allAreas, registerAreas } from '@platform/core/area';
import '@platform/shell/areas';
import { shell } from './area';
import { logUnreachableScreens } from './navigation/routes';

/** Registers all areas of the app. The platform has registered its own. */
registerAreas(shell, lobby, matchmaking, gametable, league);
// Has to follow registerAreas, because the list of areas is read here. An area without workers
// adds nothing.
startWorkers(allAreas().flatMap(({ workers = [] }) => workers));
if (__DEV__) {
  logUnreachableScreens();
}
