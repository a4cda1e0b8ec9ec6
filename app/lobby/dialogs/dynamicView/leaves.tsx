/*
 * Draws the leaf nodes of a view that the server describes. The components keep no state: texts,
 * pictures, links and sizes come from `data`. In the style arrays the server's style stands last,
 * so its values win over the local ones. A press on the preview or the button first closes the
 * lobby dialog and then opens the target, while a press on a text link leaves the dialog as it is.
 */
import { lobbyImages } from '@app/assets/images';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { Button } from '@app/ui/Button';
import type { ButtonType } from '@app/ui/buttonColors';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { openAdLink } from '@platform/core/phone';
import { normalize, portraitWidth, SCREEN_WIDTH } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { StyleSheet, View } from 'react-native';
import { followDeepLink } from './followDeepLink';
import type { LeafProps } from './nodes';

const BULLET = '⬤';
/**
 * Shared by `Preview` and `ActionButton`. Both call it before they open anything, so that the old
 * dialog doesn't stay above the new content.
 */
const close = () => updateDialogAction(MODAL_TYPE.NONE, {});

export function Preview({ data }: LeafProps<'PREVIEW'>) {
  // Two dialog states are involved: `close` sets the app's, and the dispatch sets the platform's,
  // which shows the player.
  const play = () => {
    close();
    const video = { videoId: 'contestIntro' };
    dispatchAction(updateDialogState({ type: PlatformModalType.VIDEO_PLAYER, data: video }));
  };
  return (
    <View style={[styles.preview, data.style]}>
      <Image
        source={{ uri: data.snapshotUrl }}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      <TouchableView accessibilityLabel="Play" onPress={play}>
        <Image source={lobbyImages.playButton} width={normalize(42)} height={normalize(42)} />
      </TouchableView>
    </View>
  );
}

/**
 * The image is positioned absolutely and so gives its box no size. Width and height must come from
 * `data.style`.
 */
export const Picture = ({ data }: LeafProps<'IMAGE'>) => (
  <View style={[styles.picture, data.style]}>
    <Image source={{ uri: data.url }} resizeMode="cover" style={StyleSheet.absoluteFill} />
  </View>
);

interface TextWithImageProps extends LeafProps<'TEXT_WITH_IMAGE'> {
  /** True inside a carousel, where each page is as wide as the screen. */
  isCarousal: boolean;
}

export function TextWithImage({ data, isCarousal }: TextWithImageProps) {
  // Built once, because `isLeft` decides whether it goes before or after the texts. If `isLeft` is
  // omitted, the picture is on the right. Its size must come from `imgStyle`, as the image only
  // fills the box.
  const picture = (
    <View style={[styles.textPicture, data.imgStyle]}>
      <Image source={{ uri: data.imgUrl }} resizeMode="cover" style={StyleSheet.absoluteFill} />
    </View>
  );
  return (
    <View style={[styles.textRow, isCarousal && styles.page, data.containerStyle]}>
      {data.isLeft && picture}
      <View style={styles.texts}>
        {data.title ? <Text style={[styles.title, data.titleStyle]}>{data.title}</Text> : null}
        {data.desc ? <Text style={data.descStyle}>{data.desc}</Text> : null}
      </View>
      {!data.isLeft && picture}
    </View>
  );
}

export function ActionButton({ data }: LeafProps<'BUTTON'>) {
  // Without a `deeplink` the second call does nothing, so the button then only closes the dialog.
  const press = () => {
    close();
    followDeepLink(data.deeplink);
  };
  return (
    <Button
      // The button is green if the server sends an unknown type.
      type={data.buttonType as ButtonType | undefined}
      text={data.text}
      borderRadius={normalize(8)}
      onPress={press}
      style={data.style}
    />
  );
}

export const Header = ({ data }: LeafProps<'HEADER'>) => (
  <Text fontSize={20} weight="semibold" color={COLORS.Black} style={data.style}>
    {data.text}
  </Text>
);

export const Description = ({ data }: LeafProps<'DESCRIPTION'>) => (
  <Text color={COLORS.Black5} style={data.style}>
    {data.text}
  </Text>
);

/**
 * The bullet and the text get the same server style, so that their size and colour stay equal. An
 * empty `unicode` also falls back to `BULLET`, because of `||`.
 */
export const BulletPoint = ({ data }: LeafProps<'POINT'>) => (
  <View style={styles.point}>
    <Text color={COLORS.Black5} style={data.style}>
      {data.unicode || BULLET}
    </Text>
    <Text color={COLORS.Black5} style={[styles.pointText, data.style]}>
      {data.text}
    </Text>
  </View>
);

export function Link({ data }: LeafProps<'LINK'>) {
  // Either field may be absent: the check skips a missing `webUrl`, and `followDeepLink` ignores a
  // missing path.
  const press = () => {
    if (data.webUrl) {
      void openAdLink(data.webUrl);
    }
    followDeepLink(data.deeplink);
  };
  return (
    <Text
      accessibilityRole="link"
      color={COLORS.Green1}
      onPress={press}
      style={[styles.link, data.style]}
    >
      {data.text}
    </Text>
  );
}

/**
 * `{ space: 8 }` gives a width of `normalize(8)`, and `isVertical` turns that into a height. With
 * `fill: 1` the gap takes the free room along its parent's main axis. If `fill` is omitted, `flex`
 * stays undefined and only the fixed size counts.
 */
export function SpaceGap({ data: { space = 0, isVertical = false, fill } }: LeafProps<'SPACE'>) {
  return <View style={{ [isVertical ? 'height' : 'width']: normalize(space), flex: fill }} />;
}

/**
 * The preview is a wide strip: a `portraitWidth` of 360 gives 348 by 120. `overflow: 'hidden'`
 * cuts the pictures to the rounded corners, and `flexShrink` lets a long bullet text wrap instead
 * of running out of its row.
 */
const styles = StyleSheet.create({
  preview: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    width: portraitWidth - 12,
    height: portraitWidth / 3,
    borderRadius: 12,
    overflow: 'hidden',
  },
  picture: { alignSelf: 'center', borderRadius: 14, overflow: 'hidden' },
  textRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  page: { width: SCREEN_WIDTH },
  textPicture: { borderRadius: 14, overflow: 'hidden' },
  texts: { flex: 1 },
  title: { fontSize: normalize(16), fontWeight: '600', color: COLORS.Black },
  point: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  pointText: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
});
