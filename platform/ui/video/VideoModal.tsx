/*
 * Shows a dialog that plays a video, with a tab for each language if there are several, and
 * reports its opening and closing to analytics. The caller's key is looked up once per mount,
 * which gives two parallel lists, ids and labels. The index of the selected tab picks from both,
 * so their order has to match. Another key remounts the window: the old video counts as closed,
 * and the language and the frame are chosen afresh.
 */
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { normalize } from '@platform/core/screen';
import { ClevertapProvider } from '@platform/services/analytics/ClevertapProvider';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Dimensions, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '../CloseIcon';
import { COLORS } from '../colors';
import { PopupWrap, usePopupController } from '../popups';
import { fontType, VXText } from '../VXText';
import { VideoPlayer } from './VideoPlayer';
import { getDetailsInFormat } from './videoDetails';

export interface VideoData {
  /** Key of the video in the remote configuration. */
  videoId?: string;
  /**
   * Runs when the window unmounts, whatever the cause, and so also when another video replaces
   * this one.
   */
  onCloseCallback?: () => void;
}

/**
 * Adds the type of this dialog's data to the shared `Dialogs` interface by declaration merging.
 * The data may be `undefined`, in which case the window opens without a video.
 */
declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    VIDEO_PLAYER: VideoData | undefined;
  }
}

interface VideoModalProps {
  data?: VideoData;
  /**
   * Called by the close button and by going back. The parent has to remove the dialog in response,
   * because nothing here hides it.
   */
  onClose: () => void;
  /** Renders content below the player. */
  renderCTA?: () => ReactNode;
  /**
   * Can run more than once for one opening, because each language that is selected loads a page of
   * its own.
   */
  onVideoLoaded?: () => void;
  /** For callers that are popups themselves. */
  isSubcomponent?: boolean;
}

function track(properties: { source: string; cta: 'play' | 'close'; video?: string }): void {
  trackAnalyticsEvent(EventCategory.MODAL, 'MPF_GST_VIDEO_PLAY', properties);
  ClevertapProvider.trackEvent('CT_GST_VIDEO_PLAY', properties);
}

/** Plays a short video. The player can choose the language. */
export default function VideoModal({ isSubcomponent, ...video }: VideoModalProps) {
  // The key restarts the player if a link opens another video while this one is open.
  const player = <VideoWindow key={video.data?.videoId} {...video} />;
  return isSubcomponent ? player : <PopupWrap>{player}</PopupWrap>;
}

function VideoWindow({ data = {}, onClose, renderCTA, onVideoLoaded }: VideoModalProps) {
  const { videoId: source = '', onCloseCallback } = data;
  const { isAllowed } = usePopupController();
  const { top, bottom } = useSafeAreaInsets();
  // Kept in state so that a configuration that changes later can't reorder the lists while
  // `selected` still points into the old ones.
  const [{ videoIds, languages }] = useState(() => getDetailsInFormat(source));
  const [selected, setSelected] = useState(0);
  // Set once: the frame keeps its shape if the phone is turned later.
  const [isPortrait] = useState(() => {
    const { width, height } = Dimensions.get('window');
    return height >= width;
  });

  // This is the first language, not the selected one. With `videoIds[selected]`, each change of
  // language would rerun the effect below, report a close and call `onCloseCallback`. It is
  // `undefined` if the video has no ids.
  const [video] = videoIds;
  // The ref keeps the callback out of the effect's dependencies, so a parent that passes a new
  // function on each render doesn't cause a false close and play.
  const onCloseRef = useRef(onCloseCallback);
  useEffect(() => {
    track({ source, video, cta: 'play' });
    return () => {
      track({ source, cta: 'close' });
      onCloseRef.current?.();
    };
  }, [source, video]);

  return (
    <ModalWindow onBack={onClose} visible={isAllowed}>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom }]}
        style={styles.backdrop}
      >
        <View style={styles.close}>
          <CloseButton onPress={onClose} size={normalize(24)} />
        </View>
        <LanguageSection languages={languages} onSelect={setSelected} selectedIndex={selected} />
        <VideoPlayer
          onVideoLoaded={onVideoLoaded}
          portrait={isPortrait}
          videoId={videoIds[selected]}
        />
        {renderCTA?.()}
      </ScrollView>
    </ModalWindow>
  );
}

interface LanguageSectionProps {
  /**
   * The labels also serve as React keys, so two languages must not share one.
   */
  languages: readonly string[];
  selectedIndex: number;
  onSelect: (index: number) => void;
}

export function LanguageSection({ languages, selectedIndex, onSelect }: LanguageSectionProps) {
  // A single language leaves nothing to choose, and none at all leaves nothing to show.
  if (languages.length < 2) {
    return null;
  }
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs}>
      {languages.map((language, index) => (
        <Pressable
          key={language}
          aria-selected={index === selectedIndex}
          onPress={() => onSelect(index)}
          role="tab"
          style={[styles.tab, index !== selectedIndex && styles.unselected]}
        >
          <VXText type={fontType.BC_12}>{language}</VXText>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: COLORS.modalBackdropDark },
  content: { flexGrow: 1, justifyContent: 'center' },
  close: { alignSelf: 'flex-end', marginRight: normalize(16), marginVertical: normalize(4) },
  tabs: { flexGrow: 0, marginBottom: normalize(8), marginHorizontal: normalize(10) },
  tab: {
    minWidth: normalize(60),
    alignItems: 'center',
    borderBottomWidth: normalize(2),
    borderColor: COLORS.white,
    padding: normalize(8),
  },
  unselected: { opacity: 0.4 },
});
