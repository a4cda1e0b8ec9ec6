import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { DataOf, DialogKind } from './actions/dialog';
import type { LazyComponent } from './lazyComponents';
import { playerLifetime } from './lifetime';
import type { ParamsOf, RouteName } from './routes';

export interface ScreenProps<Name extends RouteName = RouteName> {
  navigation: NavigationProp<ParamListBase>;
  /** A link may open the screen without any parameter. */
  route: { params?: Partial<ParamsOf<Name>> };
}

export interface DialogProps<Kind extends DialogKind = DialogKind> {
  /** Closes whichever dialog is open when it is called. */
  onClose: () => void;
  /** What the opener stored with the kind. */
  data: DataOf<Kind>;
}

/**
 * All that an area of the app adds to it, in a file `area.ts` of its own; `app/shell/areas.ts` and
 * `platform/shell/areas.ts` list them. Screens, dialogs and widgets are named here and loaded when
 * first needed.
 */
export interface Area {
  screens?: { readonly [Name in RouteName]?: LazyComponent<ScreenProps<Name>> };
  /** Over every screen, by their `PlatformModalType`. */
  dialogs?: { readonly [Kind in DialogKind]?: LazyComponent<DialogProps<Kind>> };
  /** Float above every screen while somebody is signed in. */
  widgets?: Readonly<Record<string, LazyComponent>>;
  /** Pieces that the screen of another area has a place for, by the name of that place. */
  inserts?: Readonly<Record<string, LazyComponent>>;
  /** Work in the background; each is started again when it fails. */
  workers?: readonly (() => Generator)[];
  /** Links that do something else than open a screen, by their path; `false` for not now. */
  links?: Readonly<Record<string, (params: Record<string, string>) => boolean | undefined>>;
  /** Drops what the area remembers of the player, at his sign-out. */
  forget?: () => void;
}

const areas: Area[] = [];

/** Whoever joins later replaces what goes by the same name, as a test or a reloaded module does. */
export function join(...joining: Area[]): void {
  areas.unshift(...joining);
  for (const { forget } of joining) {
    if (forget) {
      playerLifetime.onEnd(forget);
    }
  }
}

export function allAreas(): readonly Area[] {
  return areas;
}

type AreaField = Exclude<keyof Area, 'workers' | 'forget'>;
type Entries<Name extends AreaField> = NonNullable<Area[Name]>;
type Entry<Name extends AreaField> = NonNullable<Entries<Name>[keyof Entries<Name>]>;

/** What the areas have under this name, be it ours or from outside. */
export function findInAreas<Name extends AreaField>(
  table: Name,
  name: string,
): Entry<Name> | undefined {
  for (const area of areas) {
    const entries = area[table] as Partial<Record<string, Entry<Name>>> | undefined;
    if (entries && Object.hasOwn(entries, name)) {
      return entries[name];
    }
  }
  return undefined;
}
