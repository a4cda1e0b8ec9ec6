/*
 * Offers a button for each dialog, grouped into those of the device, the bare frames and the three
 * families of application dialogs. Frames are opened through local state; the families go through
 * store actions, so a host elsewhere in the tree has to render them. The lists of kinds come from
 * the enumerations, and a registry lookup splits them into kinds that can be opened and kinds
 * reported as missing. All families share one set of sample parameters, which lobby dialogs can
 * override.
 */
import { APP_CONFIG } from '@app/config/appConfig';
import { calendarDetails } from '@app/config/constants';
import { GAME_TABLE_MODAL, MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction, updateGameTableModal } from '@app/store/dialogs';
import { DYNAMIC_INFO_ACTIONS } from '@app/store/slices/dynamicInfo';
import { Text } from '@app/ui/Text';
import { showAlert } from '@device/dialogs/alert';
import { showSnackbar } from '@device/dialogs/snackbar';
import { showToast } from '@device/dialogs/toast';
import { backendOrigin } from '@device/network/backendOrigin';
import { PALETTE } from '@device/views/palette';
import { updateDialogState } from '@platform/core/actions/dialog';
import { findInAreas } from '@platform/core/area';
import { PlatformModalType } from '@platform/core/constants';
import { dispatchAction, sendAction } from '@platform/core/store';
import { BlurPopup } from '@platform/ui/BlurPopup';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { CustomModal } from '@platform/ui/CustomModal';
import { DimmingSurface } from '@platform/ui/touchables';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { battleIdOf, fillStoreWithBattles, inMinutes, POOLING } from './battles';
import { fillStoreForDialogs, LEAGUE_ID } from './dialogStore';
import { Heading, Sample } from './Sample';
import { serverView } from './serverView';

/**
 * The keys double as button labels and as values of the frame state. A new frame also needs its
 * own element in Dialogs, because the frames take different props.
 */
const FRAMES = { CustomModal, BottomSheet, BlurPopup } as const;
type FrameName = keyof typeof FRAMES;

/**
 * Neither button has a handler, so choosing "Leave" doesn't make this sample exit the app.
 */
const ALERT = {
  title: 'Confirm Exit',
  message: 'Do you really want to exit the app?',
  buttons: [{ text: 'Cancel' }, { text: 'Leave' }],
};

/**
 * One object with the fields of many dialogs together, so that each kind finds what it needs and
 * ignores the rest. The amounts fit each other: 10,000 less 2,700 of tax leaves 7,300, and the
 * second option saves exactly those 2,700. Changing a field can affect several dialogs at once.
 */
const INFO = {
  type: 'Withdraw',
  message: 'Please add cash to continue with the game.',
  title: 'Game paused',
  description: 'We will be carrying out the year end tax deduction.',
  descriptionList: ['Game play will resume in next %s'],
  descriptionListReplaceText: '15 mins',
  showVideo: true,
  videoText: 'Learn how the calculation changes every year',
  videoId: 'myWallet',
  withdrawalAmount: 10_000,
  withdrawalOptions: [
    { totalAmount: 10_000, tdsDeducted: 2700, netAmount: 7300 },
    { totalAmount: 12_000, tdsDeducted: 0, isOfferFlow: true, label: 'Save ₹2,700' },
  ],
  transactionId: 1,
  tournamentId: LEAGUE_ID,
  matchPerEntry: 3,
  dcsAmount: 50,
  minAddCash: 200,
  timer: 10,
  isInWinningZone: true,
  forfeitActions: [
    { actionId: 1, message: 'Keep this score', highlight: true, showTimerAnimation: true },
    { actionId: 2, message: 'Search again', highlight: false, showTimerAnimation: false },
  ],
  reward: '50 #dc#',
  entryValue: 50,
  walletApplied: 5,
  appliedDC: 5,
  numberOfPlayers: 2,
  addCashRequired: 649.5,
  currentSort: 2,
  // Empty functions let a dialog call its callbacks without a check and without any effect on the
  // gallery.
  sortState: () => {},
  onPlayClick: () => {},
};

/** Parameters for single lobby dialogs, in addition to `INFO`. */
const LOBBY_INFO: Partial<Record<string, object>> = {
  ADVERTISEMENT_BANNER: APP_CONFIG.freeAppData.advertisementData.gameEndBannerContainer,
  CALENDAR_EVENT_REMINDER: {
    title: 'Sunday League',
    tag: 'Sunday League',
    startTime: inMinutes(60),
    endTime: inMinutes(120),
    deepLink: '/leaderboard?id=1',
    calendarParams: calendarDetails,
  },
  CONTEST_CONFIRMATION: { battleId: battleIdOf(POOLING) },
  FTUX_MODAL: { imageSource: { uri: `${backendOrigin}/images/emojiLaunch.webp` } },
};

export function Dialogs() {
  // Holds the one frame that is open, or undefined for none, so two frames can't be open at the
  // same time.
  const [frame, setFrame] = useState<FrameName>();
  // Needs no ready flag as the battle cards do: a dialog opens on a press, and by then this effect
  // has filled the store.
  useEffect(() => {
    fillStoreForDialogs();
    fillStoreWithBattles();
  }, []);
  const close = () => setFrame(undefined);
  // The frames are controlled in two ways. CustomModal stays mounted and is switched by isDisplay,
  // whereas BottomSheet and BlurPopup exist only while they are chosen. All three report back
  // through close, which resets the state; without that a closed frame would still count as open.
  return (
    <>
      <Heading text="What the phone shows" />
      <View style={styles.row}>
        <Opener name="Alert" onPress={() => showAlert(ALERT)} />
        <Opener name="Toast" onPress={() => showToast('Link copied')} />
        <Opener name="Toast, centre" onPress={() => showToast('Copied', { position: 'centre' })} />
        <Opener
          name="Snackbar"
          onPress={() =>
            showSnackbar({
              text: 'Something went wrong',
              duration: 'long',
              backgroundColor: '#FF9532',
              textColor: '#FFFFFF',
              action: { title: 'Retry', color: '#FFFFFF', onPress: () => {} },
            })
          }
        />
      </View>

      <Heading text="Frames" />
      <View style={styles.row}>
        {(Object.keys(FRAMES) as FrameName[]).map((name) => (
          <Opener key={name} name={name} onPress={() => setFrame(name)} />
        ))}
      </View>
      <CustomModal
        alignAt="bottom"
        animationDuration={250}
        isDisplay={frame === 'CustomModal'}
        isShowCloseButton
        onDone={close}
      >
        <SampleContent />
      </CustomModal>
      {frame === 'BottomSheet' && (
        <BottomSheet closable onDismiss={close} style={styles.dark}>
          <SampleContent />
        </BottomSheet>
      )}
      {frame === 'BlurPopup' && (
        <BlurPopup closable onDismiss={close}>
          <SampleContent />
        </BlurPopup>
      )}

      <Heading text="Platform dialogs" />
      <Kinds
        kinds={Object.values(PlatformModalType)}
        isBuilt={(kind) => findInAreas('dialogs', kind) !== undefined}
        open={(kind) => dispatchAction(updateDialogState({ type: kind as 'NONE', data: INFO }))}
      />
      <Heading text="Lobby dialogs" />
      <Kinds
        kinds={Object.values(MODAL_TYPE)}
        isBuilt={(kind) => findInAreas('lobbyDialogs', kind) !== undefined}
        open={(kind) => {
          // Puts the sample server view into the store before the dialog opens, so its first
          // render can already read it. This is repeated for each lobby dialog.
          sendAction(DYNAMIC_INFO_ACTIONS.SUCCESS, serverView);
          // The later spread wins: CALENDAR_EVENT_REMINDER gets the title "Sunday League" in place
          // of "Game paused". For a kind without an entry the lookup gives undefined, which
          // spreads to nothing. The cast only satisfies the compiler; the real kind is passed at
          // run time.
          updateDialogAction(kind as 'NONE', { ...INFO, ...LOBBY_INFO[kind] });
        }}
      />
      <Heading text="Table dialogs" />
      <Kinds
        kinds={Object.values(GAME_TABLE_MODAL)}
        isBuilt={(kind) => findInAreas('tableDialogs', kind) !== undefined}
        open={(kind) => void updateGameTableModal(kind as 'GAME_TABLE_NONE', INFO)}
      />
    </>
  );
}

/**
 * Generic over the kind, so that one list component serves three unrelated enumerations. The
 * caller supplies the lookup and the action, which differ for each family.
 */
interface KindsProps<Kind> {
  kinds: readonly Kind[];
  isBuilt: (kind: Kind) => boolean;
  open: (kind: Kind) => void;
}

/**
 * Splits the kinds by isBuilt on each render, so the list and the count follow the registry
 * without any bookkeeping.
 */
function Kinds<Kind extends string>({ kinds, isBuilt, open }: KindsProps<Kind>) {
  const built = kinds.filter(isBuilt);
  // NONE stands for no dialog, so it isn't counted as missing. With the kinds NONE, A and B, of
  // which only A is built, the result is a button for A and "Missing: 1" with B.
  const missing = kinds.filter((kind) => kind !== 'NONE' && !isBuilt(kind));
  return (
    <>
      <View style={styles.row}>
        {built.map((kind) => (
          <Opener key={kind} name={kind} onPress={() => open(kind)} />
        ))}
      </View>
      <Sample name={`Missing: ${missing.length}`}>
        <Text fontSize={10}>{missing.join(', ')}</Text>
      </Sample>
    </>
  );
}

function Opener({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <DimmingSurface onPress={onPress} style={styles.opener}>
      <Text fontSize={12}>{name}</Text>
    </DimmingSurface>
  );
}

/**
 * The same content goes into all frames, so what differs between them on screen comes from the
 * frame itself.
 */
function SampleContent() {
  return (
    <View style={[styles.dark, styles.filling]}>
      <Text fontSize={16} textAlign="center" weight="semibold">
        Insufficient Balance
      </Text>
      <Text fontSize={12} textAlign="center">
        Please add cash to continue with the game.
      </Text>
    </View>
  );
}

/**
 * The colour in dark is separate from filling because BottomSheet takes it too, as the style of
 * the sheet around the content.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 },
  opener: {
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: PALETTE.line,
  },
  dark: { backgroundColor: PALETTE.sheet },
  filling: { gap: 8, padding: 24, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
});
