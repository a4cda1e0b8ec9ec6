/*
 * Puts together the page for inviting friends and decides which parts the free and the paid app
 * show. Texts, rules and social settings come from the referral config, while the refresh state
 * and the account flags come from ReferralContext. The info card, the joined friends and the steps
 * appear in both builds. Missions, rewards and the button for the reward rules are for the paid
 * app, and the note is for the free one. The button opens a modal that is kept as local state.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { findInAreas } from '@platform/core/area';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { normalize } from '@platform/core/screen';
import { getPlatformState } from '@platform/core/store';
import { isFreeApp } from '@platform/core/utils/build';
import { platformImages } from '@platform/ui/images';
import { Button } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CommonFlatList } from '../CommonFlatList';
import { useReferralConfig } from '../config';
import { trackReferralInBothServices } from '../events';
import { ReferralContext } from '../ReferralContext';
import { useSheetState } from '../useSheetState';
import { GamePlayCalculationModal } from './GamePlayCalculationModal';
import { HowItWorks } from './HowItWorks';
import { JoinedFriendList } from './JoinedFriendList';
import { ReferInfoCard } from './ReferInfoCard';
import { ReferralNote } from './ReferralNote';
import { ReferralRewards } from './ReferralRewards';
import { VerifyDuplicateUserMini } from './VerifyDuplicateUserMini';

/** Page for inviting friends: referral code, share buttons, recent friends and rewards. */
export function ReferFriends() {
  // The prompt for verification needs both blocked and showKyc, and the paid app as well. One flag
  // alone doesn't show it.
  const { blocked, showKyc, refreshing, onRefresh } = useContext(ReferralContext);
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // The modal is mounted only while this is true, so closing it also drops whatever state it
  // holds.
  const [showsCalculation, setShowsCalculation] = useSheetState(false);
  const config = useReferralConfig();
  const isPaid = !isFreeApp();

  // Passed to JoinedFriendList, which offers the link for two or more friends in the paid app.
  function viewAll(): void {
    const { userId } = getPlatformState().authStore;
    trackReferralInBothServices('REFER_FRIENDS_REFEREE_VIEW_ALL_CLICK', { userId });
    // The route name is a translated text, not a constant. The target screen must be registered
    // under the same text, or the navigation finds no screen.
    navigation.navigate(textsOf('newReferral')('myEarning'));
  }

  // The whole page is the footer of the list, so it scrolls as one piece and shares the list's
  // pull to refresh. The modal is a sibling of the list, outside the scrolled content.
  return (
    <>
      <CommonFlatList
        footer={
          <View style={styles.page}>
            {isPaid && blocked && showKyc && (
              <VerifyDuplicateUserMini
                bText={textsOf('profileNew')('verifyKyc')}
                message={textsOf('duplicateUser')('refer')}
              />
            )}
            <ReferInfoCard socialConfig={config.social} />
            {isPaid && <Missions />}
            <JoinedFriendList onViewAll={viewAll} />
            {isPaid && (
              <>
                <ReferralRewards
                  expiryDate={config.expiryDate}
                  expiryDays={config.expiry}
                  referralRules={config.rules}
                  showExpiryDate={config.showExpiryDate}
                />
                <Button customStyle={styles.button} onPress={() => setShowsCalculation(true)}>
                  <VXText type={fontType.BC_14}>{config.rewardsDetail?.header}</VXText>
                  <Image source={platformImages.arrow_right_white} style={styles.arrow} />
                </Button>
              </>
            )}
            <HowItWorks howItWorks={config.howItWorks} />
            {!isPaid && <ReferralNote data={config.note} />}
          </View>
        }
        onRefresh={onRefresh}
        refreshing={refreshing}
      />
      {showsCalculation && (
        <GamePlayCalculationModal
          dismissable
          onClose={() => setShowsCalculation(false)}
          rewardsDetail={config.rewardsDetail}
        />
      )}
    </>
  );
}

/** Missions about referrals. */
function Missions() {
  // The cards are looked up by name and loaded lazily. While there is no component, nothing is
  // drawn and the rest of the page works as usual.
  const Cards = useLazyComponent(findInAreas('inserts', 'referralMissions'));
  return Cards ? <Cards /> : null;
}

/**
 * The gap of the page spaces the sections, so a section that renders null leaves no hole.
 */
const styles = StyleSheet.create({
  page: { gap: normalize(16) },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: normalize(48),
    paddingHorizontal: normalize(15),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
  arrow: { width: normalize(18), height: normalize(18) },
});
