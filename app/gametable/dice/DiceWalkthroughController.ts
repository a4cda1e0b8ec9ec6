import { ConfigUtils } from '@app/store/ConfigUtils';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { FtuxController } from '../hud/FtuxController';
import { TOOL_TIPS } from '../vocabulary';

/**
 * Shows "Tap here to roll the dice!" in each turn of a new player until the player has rolled for
 * the first time.
 */
class DiceWalkthroughControllerType {
  private readonly ftux = new FtuxController('DiceWalkthroughController');

  isFtuxEnabled(): boolean {
    return this.ftux.isFtuxEnabled(ConfigUtils.getEmojiFtuxConfig().diceWalkthroughRuns);
  }

  isWalkthroughActive(): boolean {
    return this.isFtuxEnabled();
  }

  nudgeForWalkthrough(): void {
    if (this.isFtuxEnabled()) {
      uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, { type: TOOL_TIPS.NEW_DICE_FTUX });
    }
  }

  onSelfTurn(): void {
    this.nudgeForWalkthrough();
  }

  completeWalkthrough(): void {
    if (this.isFtuxEnabled()) {
      uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, {
        type: TOOL_TIPS.NONE,
        targetType: TOOL_TIPS.NEW_DICE_FTUX,
      });
      this.ftux.completeFtux();
    }
  }
}

export const DiceWalkthroughController = new DiceWalkthroughControllerType();
