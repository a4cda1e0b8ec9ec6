/*
 * Shows a settings page with a row of short claims, each an icon above two lines of text.
 * `Security` holds the pictures and texts and `SecurityItem` the layout, so a further claim is
 * just one more element in the row. One item depends on a build flag, and the rest are fixed.
 */
import { GAME_TABLE_SETTING } from '@app/assets/images';
import type { NativeImageSource } from '@app/assets/nativeImages';
import { IS_FREE_APP } from '@app/config/environment';
import type { TableDialogProps } from '@app/store/dialogs';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { SETTINGS_COMPONENETS } from '../vocabulary';
import { pageStyles } from './pageStyles';
import { SettingsModal } from './SettingsModal';

const { FAIR_PLAY, ISO, INSTANT_WITHDRAWAL, TRUSTED_USER } = GAME_TABLE_SETTING.SECURITY;

export default function Security({ onClose }: TableDialogProps) {
  // The row has four items, or three in the free build. `flex: 1` gives each an equal share, a
  // quarter or a third of the width, so no gap remains where an item is left out.
  return (
    <SettingsModal type={SETTINGS_COMPONENETS.SECURITY} onClose={onClose} style={pageStyles.page}>
      <View style={styles.row}>
        <SecurityItem
          ImageSource={FAIR_PLAY}
          PrimaryText="100% Secure"
          SecondaryText="Fair Play Policy"
        />
        <SecurityItem ImageSource={ISO} PrimaryText="ISO Certified" SecondaryText="Company" />
        {/* The free build has no money to withdraw. */}
        {!IS_FREE_APP && (
          <SecurityItem
            ImageSource={INSTANT_WITHDRAWAL}
            PrimaryText="Instant"
            SecondaryText="Withdrawal"
          />
        )}
        <SecurityItem
          ImageSource={TRUSTED_USER}
          PrimaryText="10 Lakhs+"
          SecondaryText="Trusted User"
        />
      </View>
    </SettingsModal>
  );
}

interface ItemProps {
  ImageSource: NativeImageSource;
  PrimaryText: string;
  SecondaryText: string;
}

/**
 * Each text is kept to one line and cut off if it is too long. A wrapped primary text would push
 * the secondary one below those of its neighbours.
 */
function SecurityItem({ ImageSource, PrimaryText, SecondaryText }: ItemProps) {
  return (
    <View style={styles.item}>
      <Image source={ImageSource} width={normalize(30)} height={normalize(30)} />
      <Text fontSize={10} weight="semibold" numberOfLines={1} style={styles.primary}>
        {PrimaryText}
      </Text>
      <Text fontSize={10} color={COLORS.White7} numberOfLines={1}>
        {SecondaryText}
      </Text>
    </View>
  );
}

/**
 * The negative side margins let the row reach 12 beyond the page's content on both sides, which
 * gives the narrow items more room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: normalize(8), marginHorizontal: -normalize(12) },
  item: { flex: 1, alignItems: 'center' },
  primary: { marginTop: normalize(4) },
});
