/*
 * Fills the `BattleIntroduction` sheet with what a newcomer should know about contests. The points
 * come from the app config, the thumbnail can start a video, and the button at the bottom depends
 * on `useContest`. An open contest can be joined directly from here, while otherwise the button
 * just closes the sheet.
 */
import { PlayButton } from '@app/battles/join/PlayButton';
import { mixpanelEvent } from '@app/config/analytics';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { Button } from '@app/ui/Button';
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { hasVideo } from '@platform/ui/video/videoDetails';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';
import { BattleIntroduction } from './BattleIntroduction';
import { CommsCheckbox } from './CommsCheckbox';
import { ContestThumbnail } from './ContestThumbnail';
import { useContest } from './useContest';

const VIDEO = 'contestIntro';

/**
 * Opens the platform's video player through the platform's dialog state, not through the lobby
 * dialogs that show this sheet.
 */
function playVideo(): void {
  mixpanelEvent(MixpanelEvents.CONTEST_INTRO_VIDEO_CLICK);
  const data = { videoId: VIDEO };
  dispatchAction(updateDialogState({ type: PlatformModalType.VIDEO_PLAYER, data }));
}

/** Explains contests to a player who sees one for the first time. */
export default function ContestIntro({
  info: { battleId, source },
  onClose,
}: LobbyDialogProps<'CONTEST_INTRO'>) {
  useEffect(() => {
    mixpanelEvent(MixpanelEvents.CONTEST_INTRO_MODAL_SHOWN, { source });
  }, [source]);
  const contest = useContest(battleId);
  // Without points in the config the sheet still opens, with an empty list. The default covers
  // `points` alone, so `zorvakIntroModal` itself must exist.
  const { points = [] } = ConfigUtils.getRaraAppConfig().zorvakIntroModal;
  // Without a video `onPress` is undefined, and the thumbnail then leaves out its play button.
  // "Okay" shows as loading while the contest is 'unknown', and turns into the play button if it
  // proves to be 'open'.
  return (
    <BattleIntroduction
      onClose={onClose}
      points={points}
      tagText="New Launch"
      thumbnail={<ContestThumbnail onPress={hasVideo(VIDEO) ? playVideo : undefined} />}
    >
      <View>
        <CommsCheckbox />
        {contest === 'open' ? (
          <PlayButton
            battleId={battleId}
            textPrefix="Join with "
            source="ContestIntro"
            ignoreContestConfirmation
            buttonStyle={styles.button}
          />
        ) : (
          <Button
            text="Okay"
            fontSize={14}
            height={normalize(40)}
            isLoading={contest === 'unknown'}
            onPress={onClose}
          />
        )}
      </View>
    </BattleIntroduction>
  );
}

const styles = StyleSheet.create({ button: { width: '100%', height: normalize(40) } });
