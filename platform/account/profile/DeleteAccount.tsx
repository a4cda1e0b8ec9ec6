/*
 * Guides the player through deleting the account: explanation, request, confirmation. `stage`
 * drives the screen and decides which texts and buttons appear and what going back does. `erase`
 * moves it from asking to deleting, then on to deleted, or back to asking with an error text. The
 * terms open on top of any of this as a separate flag, without a route of their own. Once the
 * account is gone, the ways out offered here sign the player out.
 */
import { useBack } from '@device/screen/useBack';
import { PALETTE } from '@device/views/palette';
import { logoutUser } from '@platform/core/actions/auth';
import type { ScreenProps } from '@platform/core/area';
import { WalletSwitchConfig } from '@platform/core/constants';
import { failureTextOf } from '@platform/core/reply';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { dispatchAction } from '@platform/core/store';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { platformImages } from '@platform/ui/images';
import { LineIcon } from '@platform/ui/LineIcon';
import { DCSLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { DimmingSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { ProfileEvents } from '../events';
import { deleteAccount } from '../profileApi';
import { PROFILE_IMAGE } from './constants';
import { BulletList, DeletionTnc } from './DeletionTnc';

/**
 * Serves as the header title while the terms are open and as the wording of the link that opens
 * them.
 */
const TERMS = 'Terms and Conditions';

const BEFORE_DELETION = {
  icon: platformImages[PROFILE_IMAGE.DELETE_RED],
  title: 'Are you sure you want to delete your account??',
  subtitle:
    "We're sorry to see you go. Deleting your account will permanently erase all your game progress. Please think carefully before you make a decision.",
  pointsTitle: 'Deleting your account means:',
  points: [
    'Your game history and profile details will be deleted',
    'You lose your free available games',
  ],
};

/**
 * Has the same fields as `BEFORE_DELETION`, so `Explanation` can swap one for the other. The empty
 * `pointsTitle` hides the heading above the list.
 */
const AFTER_DELETION = {
  icon: platformImages[PROFILE_IMAGE.DELETED_RED],
  title: 'Your account has been deleted',
  subtitle: "We're sorry to see you go. Your account is successfully deleted.",
  pointsTitle: '',
  points: [],
};

/**
 * Runs from asking to deleting and then to deleted. A failure leads from deleting back to asking;
 * nothing leads out of deleted except signing out.
 */
type Stage = 'asking' | 'deleting' | 'deleted';

/**
 * The key itself is sent as the event's name. `ProfileEvents` is imported as a type, so it costs
 * nothing at run time and still makes the compiler refuse a misspelt name.
 */
function track(event: keyof typeof ProfileEvents): void {
  trackAnalyticsEvent(EventCategory.PROFILE, event);
}

/** Signs out only in the app, because the server has already ended the session. */
function signOut(): void {
  dispatchAction(logoutUser(true));
}

/** Explains the consequences, then deletes the account. Can't be closed during the deletion. */
export default function DeleteAccount({ navigation }: ScreenProps<'DeleteAccount'>) {
  const [stage, setStage] = useState<Stage>('asking');
  // Kept apart from `stage`, so closing the terms brings the player back to the same stage, even
  // after the deletion.
  const [showsTerms, setShowsTerms] = useState(false);
  const [failure, setFailure] = useState('');

  // The order of the checks matters. Open terms are closed first, whatever the stage; otherwise
  // going back from the terms would leave the screen or sign the player out. During the deletion
  // no branch applies, so nothing happens.
  const goBack = () => {
    if (showsTerms) {
      setShowsTerms(false);
    } else if (stage === 'deleted') {
      // The previous screens belong to an account that no longer exists, so the player is signed
      // out instead of returning to them.
      signOut();
    } else if (stage === 'asking') {
      track('MPF_DELETION_CANCELLED');
      navigation.goBack();
    }
  };
  // The arrow in the header calls the same function, so both ways back follow the same rules.
  useBack(goBack);

  const erase = async () => {
    track('MPF_PROCEEDED_WITH_DELETION');
    // Set before the request starts: both buttons and the link to the terms are disabled in this
    // stage, which keeps a second press from sending another request.
    setStage('deleting');
    // Removes the error of an earlier try, so that it isn't taken for the result of this one.
    setFailure('');
    const result = await deleteAccount();
    // Fails in two ways: the call itself didn't succeed, or the server answered with an explicit
    // `success: false`. A reply that lacks this field is not counted as a failure.
    const hasFailed = !result.success || result.body?.status?.success === false;
    // Returning to asking enables the buttons again, so the player can retry or leave.
    setStage(hasFailed ? 'asking' : 'deleted');
    if (hasFailed) {
      // If the account was deleted and only the reply was lost, the next try opens the sign-in
      // screen, because the session no longer exists.
      setFailure(`The deletion has not been confirmed. ${failureTextOf(result)}`);
    }
  };
  const openTerms = () => {
    setShowsTerms(true);
    track('MPF_DELETION_TNC_READ');
  };

  // While the terms are shown, the explanation, the error and the buttons are not rendered. Their
  // state lives in this component, so they come back unchanged afterwards.
  return (
    <View style={styles.screen}>
      <DefaultHeader goBack={goBack} pageNameCt={showsTerms ? TERMS : 'Delete Account'} />
      {showsTerms ? (
        <DeletionTnc />
      ) : (
        <>
          <Explanation openTerms={openTerms} stage={stage} />
          {failure ? (
            <VXText
              color={COLORS.wildWatermelon}
              role="alert"
              style={styles.failure}
              type={fontType.BC_12}
            >
              {failure}
            </VXText>
          ) : null}
          <View style={styles.buttons}>
            {stage === 'deleted' ? (
              <Choice label="Ok! got it" onPress={signOut} />
            ) : (
              <>
                <Choice
                  color="#D7212E"
                  disabled={stage === 'deleting'}
                  label="Delete account"
                  onPress={() => void erase()}
                />
                <Choice
                  disabled={stage === 'deleting'}
                  label="Go back"
                  onPress={() => navigation.goBack()}
                />
              </>
            )}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Shows the text for the current stage. The link to the terms stays available after the deletion
 * and is blocked only while it runs.
 */
function Explanation({ stage, openTerms }: { stage: Stage; openTerms: () => void }) {
  const { icon, title, subtitle, pointsTitle, points } =
    stage === 'deleted' ? AFTER_DELETION : BEFORE_DELETION;
  // A balance that isn't known yet counts as 0, which hides the warning about losing it. The
  // warning also disappears once the account is deleted.
  const credits = useSelector(
    ({ profileStore }: PlatformState) => profileStore.discountCreditBalance ?? 0,
  );
  // The scrolling part takes the height that is left over, so the buttons below stay visible
  // however long the text is. After the deletion, the title gets the alert role so that screen
  // readers can announce the change.
  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.scrolling}>
      <Image source={icon} style={styles.icon} />
      <VXText
        role={stage === 'deleted' ? 'alert' : undefined}
        style={styles.centred}
        type={fontType.BC_18}
        weight={FONTS.semiBold}
      >
        {title}
      </VXText>
      <VXText color={COLORS.white9} style={styles.centred} type={fontType.BC_12}>
        {subtitle}
      </VXText>
      {pointsTitle ? (
        <VXText style={styles.pointsTitle} type={fontType.BC_14} weight={FONTS.medium}>
          {pointsTitle}
        </VXText>
      ) : null}
      <BulletList points={points} />
      <DimmingSurface
        accessibilityLabel={`Read ${TERMS}`}
        accessibilityRole="link"
        disabled={stage === 'deleting'}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={openTerms}
        style={styles.terms}
      >
        <VXText type={fontType.BC_12}>
          {'Read '}
          <VXText color={COLORS.green9} type={fontType.BC_12}>{`${TERMS}.`}</VXText>
        </VXText>
      </DimmingSurface>
      {stage !== 'deleted' && credits !== 0 && (
        <View style={styles.loss}>
          <LineIcon color={COLORS.yellow14} name="bulb" size={normalize(20)} />
          <VXText type={fontType.BC_12}>{`You will lose your ${credits}`}</VXText>
          {WalletSwitchConfig.getWalletSwitchEnable() && <DCSLogo logoStyle={styles.coin} />}
          <VXText type={fontType.BC_12}>balance</VXText>
        </View>
      )}
    </ScrollView>
  );
}

interface ChoiceProps {
  label: string;
  color?: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * `disabled` blocks the press and also halves the opacity, so the button looks as inactive as it
 * is. Without a `color` it gets the neutral panel colour; the delete button passes red.
 */
function Choice({ label, color = PALETTE.panelLight, disabled = false, onPress }: ChoiceProps) {
  return (
    <DimmingSurface
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.choice, { backgroundColor: color }, disabled && styles.disabled]}
    >
      <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
        {label}
      </VXText>
    </DimmingSurface>
  );
}

/**
 * `choice` has `flex: 1`, so two buttons share the row equally and the single one after the
 * deletion fills it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  scrolling: { flex: 1 },
  content: { gap: normalize(12), padding: normalize(24), paddingTop: normalize(12) },
  icon: { alignSelf: 'center', width: normalize(80), height: normalize(80) },
  centred: { textAlign: 'center' },
  pointsTitle: { marginTop: normalize(8) },
  terms: { alignSelf: 'flex-start' },
  loss: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(6),
    padding: normalize(12),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
  coin: { width: normalize(16), height: normalize(16) },
  failure: { paddingHorizontal: normalize(16), textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: normalize(12), padding: normalize(16) },
  choice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: normalize(48),
    borderRadius: normalize(10),
  },
  disabled: { opacity: 0.5 },
});
