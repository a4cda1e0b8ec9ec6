import type { CheckRequest } from '@app/battles/join/checkRequest';
import { createWaitingCheck, startPress } from '@app/battles/join/latestPress';
import { type JoinControlProps, withJoinHoc } from '@app/battles/join/withJoinHoc';
import { SCREEN } from '@app/battles/vocabulary';
import { trackInBothServices } from '@app/config/analytics';
import { getTournamentDetails, LB_DETAIL_SOURCE } from '@app/server/leagues';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { useAppSelector } from '@app/store/rootStore';
import { BouncyButton } from '@app/ui/BouncyButton';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { FadeInOut } from '@app/ui/FadeInOut';
import { noop } from '@platform/core/store';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type LeagueId, readLeague, useLeague } from '../leagues';
import { addCalenderEvent } from '../reminder';
import { BUTTON_STATE, type ButtonState, buttonStateOf, type League } from '../rules';
import { ButtonContent } from './ButtonContent';
import { joinLeague } from './joinLeague';
import { joinOnce, useIsJoinInProgress } from './joinsInProgress';
import { isWelcomeDue, startLeagueGame } from './leagueGame';
import { entryOffer, offerSince, spokenLabel } from './offer';
import { SubSection } from './SubSection';
import { registrationOf, saveReminderStatus, useReminderStatus } from './useReminderStatus';

interface Props {
  tournamentId: LeagueId;
  /** Shows `SubSection` below the button. */
  showSubSection?: boolean;
  largeButton?: boolean;
  /** Skips the dialog that explains a second entry. Set for the button in that dialog. */
  disableFirstRejoinConfirmation?: boolean;
  withPrimaryBorderWhite?: boolean;
  source?: string;
  OnClickCallback?: () => void;
}

const WHITE: readonly ButtonState[] = ['NOTIFY', 'JOINED', 'CLOSED', 'FULL'];
const WITHOUT_PRESS: readonly ButtonState[] = ['CLOSED', 'JOINED', 'LOADING', 'FULL'];

/**
 * Returns the button's React key. It changes when the button begins to take a fee, and when the fee rises at
 * the end of the early price. React then replaces the button, so that a press meant for the previous one buys
 * nothing.
 */
function keyOf(state: ButtonState, { currentDiscount }: League): string {
  if (state === BUTTON_STATE.REJOIN || state === BUTTON_STATE.NOTIFY) {
    return state;
  }
  return state === BUTTON_STATE.JOIN && currentDiscount ? 'offer' : 'other';
}

const JoinButton = withJoinHoc(function JoinButton({
  tournamentId,
  showSubSection = false,
  largeButton = false,
  disableFirstRejoinConfirmation = false,
  withPrimaryBorderWhite = false,
  source = '',
  OnClickCallback = noop,
  runChecksBeforeJoin,
}: Props & JoinControlProps) {
  const league = useLeague(tournamentId);
  const [isChecking, setIsChecking] = useState(false);
  const isJoining = useIsJoinInProgress(tournamentId);
  const isInternalUser = useAppSelector(({ authStore }) => authStore.isInternalUser);
  const hasReminder = useAppSelector(
    ({ leaderboardTournament }) => leaderboardTournament.tournamentCalenderEvents[tournamentId],
  );
  const state = buttonStateOf(league);
  useReminderStatus(tournamentId, state, league);

  const isLoading = isChecking || isJoining;
  const isDisabled =
    isLoading ||
    WITHOUT_PRESS.includes(state) ||
    (state === BUTTON_STATE.NOTIFY && Boolean(hasReminder));

  const { finalFee, dcsUsed, hasSufficientBalance, missingMoney, confirmPayment } =
    entryOffer(league);

  const buyEntry = () => {
    const press = { tournamentId, league, buttonState: state, finalFee, source };
    const currentOffer = () => offerSince(league, readLeague(tournamentId));
    runChecksBeforeJoin({
      gameID: league.gameId ?? 0,
      battleId: String(tournamentId),
      entryValue: finalFee,
      findFee: () => currentOffer().finalFee,
      walletApplied: dcsUsed,
      addCashRequired: missingMoney,
      hasSufficientBalance,
      findMissingMoney: () => currentOffer().missingMoney,
      async reloadPrice() {
        const detailsSource = `${LB_DETAIL_SOURCE.JOIN_CTA}${source}_`;
        if (!(await getTournamentDetails({ tournamentId, source: detailsSource }))) {
          return undefined;
        }
        const { dcsUsed, confirmPayment } = currentOffer();
        return { walletApplied: dcsUsed, confirmPayment };
      },
      confirmPayment,
      screen: SCREEN.TOURNAMENT,
      setIsLoading: setIsChecking,
      onSuccess: (confirmedCredits) =>
        void joinOnce(tournamentId, () =>
          joinLeague({ ...press, confirmedCredits, isWaiting: createWaitingCheck() }),
        ),
    } satisfies CheckRequest);
  };

  const press = () => {
    if (isWelcomeDue(tournamentId)) {
      return;
    }
    OnClickCallback();
    trackInBothServices('TOURNAMENT_CTA_CLICK', {
      tournamentId,
      gameID: league.gameId,
      source,
      buttonState: state,
      tournamentState: league.status,
      entryValue: finalFee,
      walletApplied: dcsUsed,
      addCashRequired: league.addCashRequired,
      hasSufficientBalance,
      isInternalUser,
      confirmPayment,
    });
    if (state !== BUTTON_STATE.NOTIFY) {
      startPress();
    }
    switch (state) {
      case BUTTON_STATE.NOTIFY: {
        const { start, end } = registrationOf(league) ?? {};
        if (start && end) {
          addCalenderEvent(tournamentId, league.desc?.name, start, end, () =>
            saveReminderStatus(tournamentId, start, end),
          );
        }
        break;
      }
      case BUTTON_STATE.REJOIN:
        if (disableFirstRejoinConfirmation || (league.reJoinCount ?? 0) > 0) {
          buyEntry();
        } else {
          updateDialogAction(MODAL_TYPE.TOURNAMENT_REJOIN_CONFIRMATION, {
            tournamentId,
            matchPerEntry: league.currentTicketsAwarded,
            showWinningZoneTag: league.isUserInWinningZone,
          });
        }
        break;
      case BUTTON_STATE.JOIN:
        buyEntry();
        break;
      case BUTTON_STATE.PLAY:
        startLeagueGame(tournamentId, league.gameId);
        break;
      default:
    }
  };

  const isWhite = WHITE.includes(state);
  const green = withPrimaryBorderWhite ? 'GREEN_WHITE' : 'GREEN_BLACK';
  return (
    <FadeInOut changingValue={state} duration={500} skipInitAnimation>
      <View style={!largeButton && styles.small}>
        <BouncyButton
          key={keyOf(state, league)}
          accessibilityLabel={spokenLabel(state, league, largeButton)}
          aria-busy={isLoading}
          aria-disabled={isDisabled}
          buttonType={isWhite ? BouncyButtonType.WHITE_BLACK : green}
          disabled={isDisabled}
          fadeOnDisable={state !== BUTTON_STATE.LOADING}
          onPress={press}
        >
          <ButtonContent
            state={state}
            league={league}
            isLoading={isLoading}
            isLarge={largeButton}
            isDark={isWhite}
          />
        </BouncyButton>
      </View>
      {showSubSection && <SubSection state={state} league={league} />}
    </FadeInOut>
  );
});

/** Button of a league. Saves a reminder, buys an entry or starts a game, depending on the state. */
export const TournamentJoinCTA = memo(function TournamentJoinCTA(props: Props) {
  return (
    <View style={props.largeButton && styles.wide}>
      <JoinButton {...props} />
    </View>
  );
});

const styles = StyleSheet.create({
  wide: { alignSelf: 'stretch' },
  // Keeps the button narrow if the line below is wider.
  small: { alignSelf: 'center' },
});
