/*
 * Puts an advertisement for the paid app in the lobby and leads the player on by one step at a
 * press. When the lobby gains focus, a stored flag decides whether the prompt is mounted at all.
 * The prompt then combines the config, the download progress in the store, and the installed and
 * downloaded states, which a hook refreshes on focus and on return to the app. From these it
 * chooses what the button says and does, while a press elsewhere on the card goes straight to the
 * upgrade screen or the web page.
 */
import { paidAppImages } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { storedMemory } from '@app/store/playerMemory';
import { useAppSelector } from '@app/store/rootStore';
import { Button } from '@app/ui/Button';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { isPackageInstalled, openApp } from '@device/links/installedApps';
import { onAppState } from '@device/phone/appState';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import { trackPaidAppRedirection } from '@platform/services/analytics/redirection';
import { paidAppPackage } from '@platform/update/paidAppPackage';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openPaidAppPage, openUpgradeScreen } from './openPaidApp';
import { upgradeConfig } from './upgradeConfig';

/** Card below the battles that advertises the paid app to players who have been in a game. */
export default function UpgradeCard() {
  const [isShown, setShown] = useState(false);
  // Read at each focus, so a player who comes back from a first game finds the card without a
  // restart.
  useFocusEffect(
    useCallback(() => {
      if (upgradeConfig().showAd) {
        void storedMemory.getUserPlayedGame().then(setShown);
      }
    }, []),
  );
  return isShown ? <UpgradeAppPrompt source="AdBannerLobby" /> : null;
}

/**
 * Returns whether the paid app is installed, and whether its package has been downloaded. Checks
 * again each time the player returns to the lobby or to the app.
 */
function usePaidApp(isDownloading: boolean) {
  const [isInstalled, setInstalled] = useState(false);
  const [isDownloaded, setDownloaded] = useState(false);
  // As an effect event, this sees the current `isDownloaded` and `isDownloading` without being a
  // dependency of the effect below. Otherwise each change in them would subscribe to the app state
  // again.
  const check = useEffectEvent(() => {
    const { appId = '', apkAndHashDownloadUrls } = upgradeConfig();
    // A query that fails leaves the last known answer in place.
    isPackageInstalled(appId).then(setInstalled, () => {});
    // Once the package is known to be there, this stops asking, and only `install` can take that
    // answer back. During a download the question is left out as well, since the files are still
    // being written.
    if (!isDownloaded && !isDownloading) {
      paidAppPackage.isUpToDate(apkAndHashDownloadUrls).then(setDownloaded, () => {});
    }
  });
  // Check only while the lobby is in front: the upgrade screen above it may be changing the same
  // files.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) {
      check();
      return onAppState((state) => state === 'active' && check());
    }
  }, [isFocused]);
  return { isInstalled, isDownloaded, setDownloaded };
}

/** Offers the next step to the paid app: download it, install it, or open it. */
function UpgradeAppPrompt({ source }: { source: string }) {
  const config = upgradeConfig();
  const progress = useAppSelector(({ updateStore }) => Number(updateStore.updateProgress));
  // Both ends are excluded: 0 and 1 mean that no download runs, and so does NaN, for which both
  // comparisons are false. At 0.4 the bar takes the place of the button; at 1 the button is back.
  const isDownloading = progress > 0 && progress < 1;
  const { isInstalled, isDownloaded, setDownloaded } = usePaidApp(isDownloading);

  // Also the way out for `install` when the package turns out not to be ready, so such a press is
  // tracked as a request for the app.
  const getApp = () => {
    trackInBothServices('UPGRADE_CARD_CLICKED', { source });
    trackPaidAppRedirection('LobbyUpgradePrompt');
    if (config.enableRedirection) {
      openUpgradeScreen(source);
    } else {
      openPaidAppPage();
    }
  };
  const install = async () => {
    // Check the package once more: a later download may have replaced it with an incomplete one.
    const isReady = await paidAppPackage.isReady();
    // If this is false, the button offers the download again and `usePaidApp` resumes its checks.
    setDownloaded(isReady);
    if (isReady) {
      await paidAppPackage.install();
    } else {
      getApp();
    }
  };
  const doNextStep = () => {
    // Installed comes before downloaded, because the package may still lie on the device after its
    // installation; the app is then opened instead of installed again.
    if (isInstalled) {
      openApp(config.appId ?? '').catch(() => {});
      trackInBothServices('APP_UPGRADE_LAUNCH_CLICKED', { source });
    } else if (isDownloaded) {
      void install();
    } else {
      getApp();
    }
  };
  // Keep the order of `doNextStep`, or the label would name another step than the press takes. A
  // missing label falls back to "Get App" below.
  const nextStep = isInstalled ? config.launchButton : isDownloaded && config.installButton;
  return (
    <TouchableView
      accessibilityLabel="About the pro app"
      activeOpacity={0.8}
      onPress={getApp}
      style={styles.card}
    >
      <LinearGradient
        colors={['#511C8B', '#8A45E6']}
        end={{ x: 1, y: 0 }}
        start={{ x: 0, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.picture}>
        <Image
          height={normalize(180)}
          source={paidAppImages.app_upgrade_ad}
          width={normalize(180)}
        />
      </View>
      <Image height={normalize(16)} source={paidAppImages.ic_ad_label} width={normalize(20)} />
      <Text fontSize={24} lineHeight={normalize(30)} weight="bold">
        {config.adHeading1}
      </Text>
      <Text color={COLORS.Yellow2} fontSize={24} lineHeight={normalize(30)} weight="bold">
        {config.adHeading2}
      </Text>
      <Text fontSize={16} lineHeight={normalize(21)}>
        {config.adSubHeading}
      </Text>
      {isDownloading ? (
        <Progress share={progress} />
      ) : (
        <Button
          fontSize={14}
          fontWeight="semibold"
          onPress={doNextStep}
          style={styles.button}
          text={nextStep || 'Get App'}
        />
      )}
    </TouchableView>
  );
}

/**
 * Rounding comes before `Math.floor` because of floating point: 0.29 * 100 is 28.999999999999996,
 * which would show as 28% without it. The bar's full width of 110 must equal the width of `track`.
 */
function Progress({ share }: { share: number }) {
  return (
    <View style={styles.progress}>
      <View style={styles.track}>
        <View style={[styles.done, { width: share * normalize(110) }]} />
      </View>
      <Text fontSize={10}>{`Downloading (${Math.floor(roundTo2(share * 100))}%)`}</Text>
    </View>
  );
}

/**
 * The picture is 180 wide and reaches 28 past the right edge, where the card's `overflow` cuts it
 * to 152. The right padding of 120 keeps the texts off most of it.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'flex-start',
    minHeight: normalize(180),
    padding: normalize(14),
    paddingRight: normalize(120),
    borderRadius: normalize(12),
    overflow: 'hidden',
  },
  picture: { position: 'absolute', right: -normalize(28), top: normalize(2) },
  button: { marginTop: normalize(10), minWidth: normalize(100) },
  progress: { marginTop: normalize(14), gap: normalize(4) },
  track: {
    width: normalize(110),
    height: normalize(8),
    borderRadius: normalize(4),
    backgroundColor: COLORS.White3,
    overflow: 'hidden',
  },
  done: { height: '100%', backgroundColor: PALETTE.act },
});
