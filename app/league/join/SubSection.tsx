import { LOBBY_ACTIONS } from '@app/store/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { useAppSelector } from '@app/store/rootStore';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { sendAction } from '@platform/core/store';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BUTTON_STATE, type ButtonState, type League, matchesLeftOf } from '../rules';
import { CreditsUsed } from './ButtonContent';
import { entryOffer } from './offer';
import { UserMatchCount } from './UserMatchCount';

interface Props {
  state: ButtonState;
  league: League;
}

/** Line below a league's button, such as the credits used or the games played. Can be empty. */
export function SubSection(props: Props) {
  const line = lineOf(props);
  return (
    line && (
      <Row contentGravity="center" style={styles.line}>
        {line}
      </Row>
    )
  );
}

function lineOf({ state, league }: Props): ReactNode {
  switch (state) {
    case BUTTON_STATE.JOINED:
      return <NotificationStatus />;
    case BUTTON_STATE.JOIN:
    case BUTTON_STATE.REJOIN: {
      const { dcsUsed } = entryOffer(league);
      return dcsUsed ? <CreditsUsed count={dcsUsed} fontSize={10} color={COLORS.Night60} /> : null;
    }
    case BUTTON_STATE.PLAY: {
      const { totalMatches = 0 } = league;
      const completed = totalMatches - (matchesLeftOf(league) ?? 0);
      return totalMatches > 1 ? (
        <UserMatchCount totalCount={totalMatches} completedCount={completed} />
      ) : null;
    }
    default:
      return null;
  }
}

const askForNotifications = () =>
  updateDialogAction(MODAL_TYPE.NOTIFICATION_PERMISSION, {
    onSuccess: () => sendAction(LOBBY_ACTIONS.UPDATE_NOTIFICATION_PERMISSION_STATUS, true),
  });

function NotificationStatus() {
  const isAllowed = useAppSelector(({ cashGame }) => cashGame.hasNotificationPermission);
  return isAllowed ? (
    <Text fontSize={10} color={PALETTE.background}>
      You will be notified
    </Text>
  ) : (
    <TouchableView hitSlop={12} onPress={askForNotifications}>
      <Text fontSize={10} color={PALETTE.background} style={styles.link}>
        Get notified
      </Text>
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: normalize(4), minHeight: normalize(16) },
  link: { textDecorationLine: 'underline' },
});
