import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { DataOf, DialogKind } from './actions/dialog';
import type { LazyComponent } from './lazyComponents';
import { playerLifetime } from './lifetime';
import type { ParamsOf, RouteName } from './routes';

export interface ScreenProps<Name extends RouteName = RouteName> {
  navigation: NavigationProp<ParamListBase>;
  /** Partial, because a link may open the screen without its parameters. */
  route: { params?: Partial<ParamsOf<Name>> };
}

export interface DialogProps<Kind extends DialogKind = DialogKind> {
  /** Closes the dialog that is open at the time of the call. */
  onClose: () => void;
  /** The data that was passed to `updateDialogState`. */
  data: DataOf<Kind>;
}

/**
 * Everything that an area registers with the app. An area is a folder for one feature, and exports
 * this object from its `area.ts`. `app/shell/areas.ts` and `platform/shell/areas.ts` list the
 * areas. Screens, dialogs and widgets are loaded when they are first needed.
 */
export interface Area {
  /**
   * The app also has to list each screen in `ROOT_ROUTES` or `TABS` (`app/shell`), which decide when
   * it can be opened.
   */
  screens?: { readonly [Name in RouteName]?: LazyComponent<ScreenProps<Name>> };
  /**
   * Dialogs of the platform, by `PlatformModalType`. `updateDialogState` opens them above every
   * screen. The game app has dialogs of its own: see `app/store/dialogs.ts`.
   */
  dialogs?: { readonly [Kind in DialogKind]?: LazyComponent<DialogProps<Kind>> };
  /**
   * Always mounted above the screens while a player is signed in. Each widget decides when it is
   * visible.
   */
  widgets?: Readonly<Record<string, LazyComponent>>;
  /** Components that a screen of another area shows. That screen looks them up by these names. */
  inserts?: Readonly<Record<string, LazyComponent>>;
  /** Sagas that run in the background. A saga that fails is started again. */
  workers?: readonly (() => Generator)[];
  /**
   * Actions for links that don't open a screen, by the link's path. If an action returns false, the
   * link is opened like any other.
   */
  links?: Readonly<Record<string, (params: Record<string, string>) => boolean | undefined>>;
  /** Clears the player's data from memory. Called at sign-out. */
  clearPlayerData?: () => void;
}

const areas: Area[] = [];

/**
 * Registers areas. If two calls register the same name, the later call counts. Tests and reloaded
 * modules rely on that.
 */
export function registerAreas(...joining: Area[]): void {
  areas.unshift(...joining);
  for (const { clearPlayerData } of joining) {
    if (clearPlayerData) {
      playerLifetime.onEnd(clearPlayerData);
    }
  }
}

export function allAreas(): readonly Area[] {
  return areas;
}

type AreaField = Exclude<keyof Area, 'workers' | 'clearPlayerData'>;
type Entries<Name extends AreaField> = NonNullable<Area[Name]>;
type Entry<Name extends AreaField> = NonNullable<Entries<Name>[keyof Entries<Name>]>;

/**
 * Returns the entry with this name from the latest area that has one. The name may come from
 * outside the code, such as from a link.
 */
export function findInAreas<Name extends AreaField>(
  field: Name,
  name: string,
): Entry<Name> | undefined {
  for (const area of areas) {
    const entries = area[field] as Partial<Record<string, Entry<Name>>> | undefined;
    if (entries && Object.hasOwn(entries, name)) {
      return entries[name];
    }
  }
  return undefined;
}
