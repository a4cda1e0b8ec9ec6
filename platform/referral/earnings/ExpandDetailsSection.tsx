/*
 * Renders a row with a toggle and a YouTube button, and above it the pictures and the explanation
 * while the toggle is open. The two controls are independent: the toggle changes only local state,
 * while the other press goes through `useShare` to the caller's `onSharePressed`. Opening the text
 * therefore never starts a share.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { SHARE_TYPE } from '@platform/core/sharing';
import { getBrandName } from '@platform/core/utils/text';
import { CdnImages } from '@platform/ui/CdnImages';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { Button, RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ShareMedium } from '../invitation';
import { useShare } from '../shareButtons';

const text = textsOf('newReferral');

/** Button that opens YouTube, and an expandable text about referring friends by a video. */
export function ExpandDetailsSection({
  onSharePressed,
}: {
  /**
   * Returns a promise because sharing takes time.
   */
  onSharePressed: (medium: ShareMedium) => Promise<void>;
}) {
  // Starts closed and is lost when the section unmounts. The toggle derives the new value from the
  // previous one, so two quick presses end in the state where they began.
  const [isOpen, setOpen] = useState(false);
  // `isBusy` reaches assistive technology through `aria-busy`, and `press` is the handler of the
  // YouTube picture.
  const { isBusy, press } = useShare({ type: SHARE_TYPE.YOUTUBE, onSharePressed });
  return (
    <>
      {isOpen && (
        <>
          <Image source={{ uri: CdnImages.youtubeBottom }} style={styles.lowPicture} />
          <Image source={{ uri: CdnImages.youtubeCreate }} style={styles.picture} />
          <VXText color={PALETTE.quiet} style={styles.text} type={fontType.BC_12}>
            {getBrandName(text('youtube_detailed'))}
          </VXText>
        </>
      )}
      <View style={styles.row}>
        <Button
          aria-expanded={isOpen}
          customStyle={styles.pill}
          onPress={() => setOpen((before) => !before)}
        >
          <VXText type={fontType.BC_12}>{text(isOpen ? 'close' : 'know_more')}</VXText>
          <Image
            source={platformImages.arrow_right_white}
            style={[styles.arrow, isOpen && styles.turned]}
          />
        </Button>
        <RippleSurface accessibilityLabel="YouTube" aria-busy={isBusy} onPress={press}>
          <Image source={{ uri: CdnImages.youtubeShare }} style={styles.video} />
        </RippleSurface>
      </View>
    </>
  );
}

/**
 * The aspect ratios reserve the height before the remote pictures arrive: at a width of 328 they
 * are 110 and 140 high. The pill's radius is half its height of 40, which makes its ends round.
 * `turned` rotates the arrow a quarter turn anticlockwise, so a right arrow points up while the
 * text is open.
 */
const styles = StyleSheet.create({
  lowPicture: { width: '100%', aspectRatio: 328 / 110, borderRadius: normalize(6) },
  picture: { width: '100%', aspectRatio: 328 / 140, borderRadius: normalize(6) },
  text: { lineHeight: normalize(18) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(4),
    height: normalize(40),
    paddingLeft: normalize(15),
    paddingRight: normalize(9),
    borderWidth: 1,
    borderColor: PALETTE.fieldLine,
    borderRadius: normalize(20),
  },
  arrow: { width: normalize(16), height: normalize(16) },
  turned: { transform: [{ rotate: '-90deg' }] },
  video: { width: normalize(120), height: normalize(40) },
});
