/*
 * Gathers the picture tables of all the imported modules into one table, which says where each
 * drawing is saved. Each outer key is a folder and each inner key a file name, so two tables may
 * use the same name, such as bottomEarnCash in the lobby and free folders, without a clash. Only
 * the free folder merges two tables. There a name that both contain would take the drawing of
 * paidAppPictures, because it is spread last. Renaming a key in one of the tables renames the
 * saved file.
 */
import { paidAppPictures, upgradePictures } from '../paidApp';
import type { Drawing } from '../svg';
import { guidePictures } from './guide';
import { hostedPictures, releasePictures } from './hosted';
import { identityPictures } from './identity';
import { launcherPictures } from './launcher';
import { hostedLeaguePictures } from './league';
import {
  avatarPictures,
  freePictures,
  lobbyPictures,
  tournamentPictures,
  variantPictures,
} from './lobby';
import { missionPictures, offerPictures, stripPictures } from './offers';
import { platformPictures } from './platform';
import { leaguePictures, resultPictures } from './result';
import { storyPictures } from './stories';
import { nativePictures, networkPictures, tablePictures, toastPictures } from './table';

/**
 * Common start of the folders for the pictures of the game itself. The entries without it go to
 * other parts of the project or to public folders.
 */
const GAME = 'app/assets/pictures';

/** All images by the folder in which `npm run art` saves them. The keys are the file names. */
export const folders: Readonly<Record<string, Readonly<Record<string, Drawing>>>> = {
  [`${GAME}/lobby`]: lobbyPictures,
  [`${GAME}/avatars`]: avatarPictures,
  [`${GAME}/variants`]: variantPictures,
  [`${GAME}/tournament`]: tournamentPictures,
  [`${GAME}/free`]: { ...freePictures, ...paidAppPictures },
  [`${GAME}/native`]: nativePictures,
  [`${GAME}/table`]: tablePictures,
  [`${GAME}/toast`]: toastPictures,
  [`${GAME}/network`]: networkPictures,
  [`${GAME}/guide`]: guidePictures,
  [`${GAME}/result`]: resultPictures,
  [`${GAME}/league`]: leaguePictures,
  'platform/ui/assets': platformPictures,
  'kyc/assets/pictures': identityPictures,
  'art/launcher': launcherPictures,
  'public/images': hostedPictures,
  'public/app/missions': missionPictures,
  'public/app/offers': offerPictures,
  'public/app/stories': storyPictures,
  'public/app/strip': stripPictures,
  'public/app/league': hostedLeaguePictures,
  'public/app/upgrade': upgradePictures,
  'public/appImages': releasePictures,
};
