/*
 * Shows a pressable picture with a shimmer over it that leads to the paid app. The settings are
 * read at the moment of the press, not during rendering, so a mounted banner follows later changes
 * of them. Both analytics calls come before the navigation, and the first one records which way
 * was chosen.
 */
import { canInstallPackages } from '@device/updates/packageInstaller';
import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getSettings } from '@platform/config/settings';
import { openRoute } from '@platform/core/navigation';
import { openAdLink } from '@platform/core/phone';
import { AppUpdateRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { EventCategory, trackCategoryInBothServices } from '@platform/services/analytics/events';
import { trackPaidAppRedirection } from '@platform/services/analytics/redirection';
import { Image } from '@platform/ui/Image';
import { Shimmer } from '@platform/ui/Shimmer';
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface Props {
  imageUrl: string;
  /** Name of the screen that contains the banner, for analytics. */
  source: string;
  /**
   * Applied after the default style, so it can replace the picture's height.
   */
  imageStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Advertisement for the paid app in the free app. A press opens the upgrade screen or, if this build
 * can't install what that screen downloads, a link.
 */
export function AdBanner({ imageUrl, source, imageStyle, containerStyle }: Props) {
  function open(): void {
    const config = getSettings<{ enableRedirection: boolean; cashAppLink: string }>(
      remoteConfigConstants.APP_UPGRADE_CONFIG,
    );
    // Both conditions must hold. If the configuration enables redirection but this build can't
    // install packages, the press uses `cashAppLink` and is tracked with `redirection: false`.
    const opensScreen = canInstallPackages && config.enableRedirection;
    const details = { redirection: opensScreen, source };
    trackCategoryInBothServices(EventCategory.APP_UPGRADE, 'NEW_AD_BANNER_CLICK', details);
    trackPaidAppRedirection(`AdBanner_${source}`);
    if (opensScreen) {
      openRoute(AppUpdateRoutes.APP_UPDATE, {
        isAutoDownload: false,
        appUpgradeFlow: true,
        updgradeConfig: config,
        source,
      });
    } else if (config.cashAppLink) {
      // Reached only with a link in the configuration. Without one, and without the upgrade
      // screen, a press is tracked but opens nothing.
      void openAdLink(config.cashAppLink);
    }
  }
  return (
    <Pressable
      accessibilityLabel="Get the pro app"
      accessibilityRole="button"
      onPress={open}
      style={[styles.box, containerStyle]}
    >
      <Image resizeMode="contain" source={{ uri: imageUrl }} style={[styles.picture, imageStyle]} />
      <View style={styles.glint}>
        <Shimmer
          animationOpacity={1}
          color="transparent"
          duration={1500}
          height="100%"
          opacity={0.9}
          width="100%"
        />
      </View>
    </Pressable>
  );
}

/**
 * `glint` lies over the whole picture; `pointerEvents: 'none'` keeps it from becoming the target
 * of touches.
 */
const styles = StyleSheet.create({
  box: { width: '100%' },
  picture: { width: '100%', height: normalize(200) },
  glint: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
