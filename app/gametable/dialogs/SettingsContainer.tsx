import { GAME_TABLE_SETTING } from '@app/assets/images';
import type { NativeImageSource } from '@app/assets/nativeImages';
import { SETTINGS_HEADER_TEXT } from '@app/config/texts';
import { Logger } from '@app/connection/battleLog';
import type { TableDialogProps } from '@app/store/dialogs';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS, DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { LOGS_TYPE, SETTINGS_COMPONENETS } from '../vocabulary';
import { Toggle } from './Toggle';

const { SETTING_CONTAINER, SOUND, VIBRATE } = SETTINGS_COMPONENETS;

function log(...parts: unknown[]): void {
  Logger.write(LOGS_TYPE.GT_SETTINGS, ...parts);
}

/** The player's settings, at the top right of the table. A touch beside them closes them. */
export default function SettingsContainer({ onClose }: TableDialogProps) {
  const closeBy = (...parts: string[]) => {
    log(...parts);
    onClose();
  };
  return (
    <View style={styles.layer}>
      <Pressable
        accessibilityLabel="Close settings"
        onPress={() => closeBy('CLOSING', SETTING_CONTAINER)}
        style={StyleSheet.absoluteFill}
      />
      <View
        style={[styles.panel, { marginTop: gameTableVariables.TopSafeAreaInset + normalize(56) }]}
      >
        <View style={styles.row}>
          <Text fontSize={16} weight="semibold">
            {SETTINGS_HEADER_TEXT[SETTING_CONTAINER]}
          </Text>
          <TouchableView
            accessibilityLabel="Close"
            hitSlop={normalize(10)}
            onPress={() => closeBy('CLOSING GAME TABLE SETTINGS :', SETTING_CONTAINER)}
            style={styles.close}
          >
            <Image source={GAME_TABLE_SETTING.CLOSE} width={normalize(24)} height={normalize(24)} />
          </TouchableView>
        </View>
        <SettingItemWithToggle
          ItemType={SOUND}
          EnabledImageSource={GAME_TABLE_SETTING.VOLUME_ON}
          DisabledImageSource={GAME_TABLE_SETTING.VOLUME_OFF}
        />
        <SettingItemWithToggle
          ItemType={VIBRATE}
          EnabledImageSource={GAME_TABLE_SETTING.VIBRATE_ON}
          DisabledImageSource={GAME_TABLE_SETTING.VIBRATE_OFF}
        />
      </View>
    </View>
  );
}

interface ToggleProps {
  ItemType: typeof SOUND | typeof VIBRATE;
  EnabledImageSource: NativeImageSource;
  DisabledImageSource: NativeImageSource;
}

function SettingItemWithToggle({ ItemType, EnabledImageSource, DisabledImageSource }: ToggleProps) {
  const [isOn, setOn] = useState(
    gameTableVariables[ItemType === SOUND ? 'SoundEnabled' : 'VibrateEnabled'],
  );
  const toggle = () => {
    log('TOGGLE PRESSED', ItemType, 'PREVIOUS STATE', isOn);
    // Both are stored at every change, each in its own place; the other one as it stands by now.
    const { SoundEnabled, VibrateEnabled } = gameTableVariables;
    void gameTableVariables.SoundEnabledSetAsync(ItemType === SOUND ? !isOn : SoundEnabled);
    void gameTableVariables.VibrateEnabledSetAsync(ItemType === VIBRATE ? !isOn : VibrateEnabled);
    setOn(!isOn);
  };
  const title = SETTINGS_HEADER_TEXT[ItemType];
  return (
    <TouchableView
      accessibilityLabel={title}
      accessibilityRole="switch"
      aria-checked={isOn}
      onPress={toggle}
      style={styles.row}
    >
      <Image
        source={isOn ? EnabledImageSource : DisabledImageSource}
        width={normalize(20)}
        height={normalize(20)}
      />
      <Text fontSize={14} flex={1}>
        {title}
      </Text>
      <Toggle isOn={isOn} />
    </TouchableView>
  );
}

const { background } = DEFAULT_LOBBY_THEME.gameTable;

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'flex-end' },
  panel: {
    width: normalize(200),
    marginRight: normalize(16),
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(8),
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    backgroundColor: background,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: normalize(12),
    height: normalize(44),
  },
  close: {
    width: normalize(24),
    height: normalize(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
