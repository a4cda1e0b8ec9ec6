/*
 * The common frame of the league entry dialogs, and the plate in them that says how many games an
 * entry buys. The frame holds no state: the caller owns the visibility and gets `onClose` when the
 * player wants to leave.
 */
import { lobbyImages } from '@app/assets/images';
import { SheetClose } from '@app/ui/dialogs/SheetClose';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { ModalView } from '@app/ui/ModalView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Bottom sheet for the dialogs about league entries. */
export function LeagueSheet({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  // A tap on the backdrop and a press on the close button call the same `onClose`, so a dialog
  // can't tell them apart.
  return (
    <ModalView backdropOpacity={0.85} onBackdropPress={onClose} containerStyle={styles.sheet}>
      <SheetClose onPress={onClose} />
      {children}
    </ModalView>
  );
}

/** Highlighted text such as "1 Entry = 3 Games". */
export function EntryPlate({ games }: { games: number }) {
  // The image gives the plate its size, and the row is stretched over it. With 3 games the parts
  // are "1 Entry", "=" and "3 Games"; with 1 the last is "1 Game". The parts also serve as keys,
  // so they must differ from each other.
  return (
    <View style={styles.plate}>
      <Image source={lobbyImages.purplePlate} width={normalize(245)} height={normalize(40)} />
      <Row gap={normalize(10)} contentGravity="center" style={StyleSheet.absoluteFill}>
        {['1 Entry', '=', `${games} Game${games > 1 ? 's' : ''}`].map((text) => (
          <Text key={text} weight="semibold" fontSize={16} color={COLORS.White}>
            {text}
          </Text>
        ))}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    paddingTop: normalize(24),
    paddingBottom: normalize(12),
    paddingHorizontal: normalize(16),
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: COLORS.White,
  },
  plate: { marginTop: normalize(16), marginBottom: normalize(20) },
});
