/*
 * Puts the certificate's picture on a settings page, where `SettingsModal` learns from `type`
 * which page it frames and gets `onClose` to handle closing.
 */
import { GAME_TABLE_SETTING } from '@app/assets/images';
import type { TableDialogProps } from '@app/store/dialogs';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { SETTINGS_COMPONENETS } from '../vocabulary';
import { pageStyles } from './pageStyles';
import { SettingsModal } from './SettingsModal';

/** Shows the certificate of the random number generator behind the dice. */
export default function RNGCertificate({ onClose }: TableDialogProps) {
  return (
    <SettingsModal
      type={SETTINGS_COMPONENETS.RNG_CERTIFICATE}
      onClose={onClose}
      style={pageStyles.page}
    >
      <View style={styles.frame}>
        <Image
          source={GAME_TABLE_SETTING.RNG.CERTIFICATE}
          width={normalize(295)}
          height={normalize(202)}
        />
      </View>
    </SettingsModal>
  );
}

/**
 * The picture has a fixed size rather than that of the page, so the frame centres it in the width
 * available.
 */
const styles = StyleSheet.create({ frame: { alignItems: 'center', marginTop: normalize(4) } });
