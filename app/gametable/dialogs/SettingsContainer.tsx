/*
 * Lists the table's settings and acts on presses. Sound and vibration change in place:
 * `SettingItemWithToggle` reads the stored value, a press writes its opposite through
 * `gameTableVariables`, and the row follows the stored value instead of a state of its own. The
 * other rows lead away from this dialog, either to another table dialog or to the platform's help.
 */
import { GAME_TABLE_SETTING } from '@app/assets/images';
import { RARA_TARVINE_FRESHDESK_ID } from '@app/config/constants';
import { Logger } from '@app/connection/battleLog';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { type TableDialogProps, updateGameTableModal } from '@app/store/dialogs';
import { useStored } from '@app/store/storedValue';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { soundEnabled, vibrateEnabled } from '@app/store/table/tableSettings';
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { dispatchAction } from '@platform/core/store';
import { LOGS_TYPE, SETTINGS_COMPONENETS } from '../vocabulary';
import { SettingItem } from './SettingItem';
import { SettingsModal } from './SettingsModal';
import { Toggle } from './Toggle';

const { SETTING_CONTAINER, SOUND, VIBRATE, REPORT_ISSUE, SECURITY, RNG_CERTIFICATE } =
  SETTINGS_COMPONENETS;

/**
 * Settings dialog of the table. It also opens the platform's help dialog and the pages about
 * security and fair dice.
 */
export default function SettingsContainer({ onClose }: TableDialogProps) {
  // The help dialog is opened through the platform's own action, not as a table dialog, so it
  // doesn't take this one's place. That is why this one is closed first.
  const reportIssue = () => {
    onClose();
    const id = gameTableVariables.BattleId;
    const data = { id, idType: RARA_TARVINE_FRESHDESK_ID, gamename: 'Rara Tarvine' };
    dispatchAction(updateDialogState({ type: PlatformModalType.HELP, data }));
  };
  // The rows for the two pages don't call `onClose`: one table dialog is open at a time, so naming
  // the page replaces this one.
  return (
    <SettingsModal type={SETTING_CONTAINER} onClose={onClose}>
      <SettingItemWithToggle ItemType={SOUND} />
      <SettingItemWithToggle ItemType={VIBRATE} />
      <SettingItem
        ImageSource={GAME_TABLE_SETTING.REPORT}
        ItemType={REPORT_ISSUE}
        onPress={reportIssue}
      />
      <SettingItem
        ImageSource={GAME_TABLE_SETTING.SECURITY.ICON}
        ItemType={SECURITY}
        onPress={() => updateGameTableModal(GAME_TABLE_MODAL.SECURITY)}
      />
      <SettingItem
        ImageSource={GAME_TABLE_SETTING.RNG.ICON}
        ItemType={RNG_CERTIFICATE}
        onPress={() => updateGameTableModal(GAME_TABLE_MODAL.RNG_CERTIFICATE)}
      />
    </SettingsModal>
  );
}

/**
 * A third switch would need its icons here and also its own case in `SettingItemWithToggle`, where
 * everything but `SOUND` is treated as vibration.
 */
const ICONS = {
  [SOUND]: { on: GAME_TABLE_SETTING.VOLUME_ON, off: GAME_TABLE_SETTING.VOLUME_OFF },
  [VIBRATE]: { on: GAME_TABLE_SETTING.VIBRATE_ON, off: GAME_TABLE_SETTING.VIBRATE_OFF },
};

function SettingItemWithToggle({ ItemType }: { ItemType: typeof SOUND | typeof VIBRATE }) {
  // The condition chooses the argument and not the hook, so `useStored` is called at every render,
  // as React requires.
  const isOn = useStored(ItemType === SOUND ? soundEnabled : vibrateEnabled);
  // `isOn` is the value of the latest render: if sound is on, a press logs true as the previous
  // state and stores false. The setter isn't awaited, and the icon and toggle change once the
  // stored value does.
  const toggle = () => {
    Logger.write(LOGS_TYPE.GT_SETTINGS, 'TOGGLE PRESSED', ItemType, 'PREVIOUS STATE', isOn);
    const { SoundEnabledSetAsync, VibrateEnabledSetAsync } = gameTableVariables;
    void (ItemType === SOUND ? SoundEnabledSetAsync(!isOn) : VibrateEnabledSetAsync(!isOn));
  };
  return (
    <SettingItem
      ImageSource={ICONS[ItemType][isOn ? 'on' : 'off']}
      ItemType={ItemType}
      isOn={isOn}
      onPress={toggle}
    >
      <Toggle isOn={isOn} />
    </SettingItem>
  );
}
