/*
 * Makes arbitrary content scroll by passing it as the footer of a list that has no rows.
 */
import { RefreshControl } from '@device/views/RefreshControl';
import { normalize } from '@platform/core/screen';
import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';

interface Props {
  footer: ReactElement;
  refreshing?: boolean;
  onRefresh?: () => void;
}

/** A page that scrolls as a whole and reloads when it is pulled down. */
export function CommonFlatList({ footer, refreshing = false, onRefresh }: Props) {
  // The list is empty, so `renderItem` is never needed. Without `onRefresh` there is no refresh
  // control, and pulling the page down does nothing.
  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={[]}
      ListFooterComponent={footer}
      refreshControl={onRefresh && <RefreshControl onRefresh={onRefresh} refreshing={refreshing} />}
      renderItem={null}
      showsVerticalScrollIndicator={false}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { padding: normalize(16), paddingTop: normalize(12) },
});
