import { ConfigUtils } from '@app/store/ConfigUtils';
import { FtuxController } from '../hud/FtuxController';

/**
 * Knows whether a new player still needs the hint "Tap here to roll the dice!". It is shown in each
 * of the player's turns until the first roll.
 */
class DiceWalkthroughControllerType {
  private readonly ftux = new FtuxController('DiceWalkthroughController');

  isFtuxEnabled(): boolean {
    return this.ftux.isFtuxEnabled(ConfigUtils.getEmojiFtuxConfig().diceWalkthroughRuns);
  }

  isWalkthroughActive(): boolean {
    return this.isFtuxEnabled();
  }

  completeWalkthrough(): void {
    if (this.isFtuxEnabled()) {
      this.ftux.completeFtux();
    }
  }
}

export const DiceWalkthroughController = new DiceWalkthroughControllerType();
