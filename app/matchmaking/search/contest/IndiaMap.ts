import { createStateHolder, type StateHolder } from '@device/tools/stateHolder';
import { normalize, portraitWidth } from '@platform/core/screen';
import { Animated, Easing } from 'react-native';
import {
  type Country,
  fitPoints,
  type MapView,
  movePlayers,
  type PointerCounts,
  zoomTo,
} from './pointers';
import { positionOf } from './states';

export const MAP_WIDTH = normalize(300);

const INTRO = { delay: 500, duration: 1500 };
const INTRO_PAUSE_MS = 500;
const REFIT = { duration: 2000 };
/** Minimum time between two changes of the players on the map. */
const CHANGE_INTERVAL_MS = 5000;

/** Animates the map: zooms to the player's own state, then keeps all joining players visible. */
export class IndiaMap {
  readonly state: StateHolder<{ counts: PointerCounts; isRadarShown: boolean }>;
  /** Height of the window around the map. 0 until it has been measured. */
  height = 0;
  readonly view = {
    x: new Animated.Value(0),
    y: new Animated.Value(0),
    scale: new Animated.Value(1),
  };
  private shownCount = 1;
  private targetCount = 1;
  private isBusy = false;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private movement: Animated.CompositeAnimation | undefined;

  constructor(private readonly country: Country) {
    this.state = createStateHolder({ counts: { [country.ownState]: 1 }, isRadarShown: false });
  }

  begin(): void {
    this.isBusy = true;
    this.moveTo(zoomTo(positionOf(this.country.ownState), MAP_WIDTH), INTRO, () => {
      this.state.update({ isRadarShown: true });
      this.timer = setTimeout(this.compare, INTRO_PAUSE_MS);
    });
  }

  /** Changes the number of players on the map. While the map moves, only the last call is kept. */
  setPlayerCount(playerCount: number): void {
    this.targetCount = Math.max(1, playerCount);
    if (!this.isBusy) {
      this.compare();
    }
  }

  stop(): void {
    clearTimeout(this.timer);
    this.movement?.stop();
  }

  private compare = (): void => {
    const difference = this.targetCount - this.shownCount;
    this.isBusy = difference !== 0;
    if (!this.isBusy) {
      return;
    }
    const counts = movePlayers(this.state.get().counts, difference, this.country);
    this.state.update({ counts });
    this.shownCount = this.targetCount;
    const states = Object.keys(counts).filter((state) => counts[state]);
    const window = { width: portraitWidth, height: this.height };
    this.moveTo(fitPoints(states.map(positionOf), MAP_WIDTH, window), REFIT);
    this.timer = setTimeout(this.compare, CHANGE_INTERVAL_MS);
  };

  private moveTo(
    to: MapView,
    timing: { delay?: number; duration: number },
    onEnd?: () => void,
  ): void {
    const { x, y, scale } = this.view;
    const options = { ...timing, easing: Easing.cubic, useNativeDriver: true };
    this.movement = Animated.parallel([
      Animated.timing(x, { ...options, toValue: to.x }),
      Animated.timing(y, { ...options, toValue: to.y }),
      Animated.timing(scale, { ...options, toValue: to.scale }),
    ]);
    this.movement.start(({ finished }) => finished && onEnd?.());
  }
}
