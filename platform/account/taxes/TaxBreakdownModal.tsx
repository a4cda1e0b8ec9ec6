/*
 * Shows a tax breakdown in a bottom sheet, loading it first if the caller didn't pass one. The
 * parameters decide the source: given data, the request for the current year, or the request for
 * one withdrawal. `useLoadedData` runs the request, and its results become either the rows, an
 * error with a retry button, or a placeholder.
 */
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { isAccepted } from '@platform/core/reply';
import { normalize } from '@platform/core/screen';
import { useLoadedData } from '@platform/core/useLoadedData';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { CloseButton } from '@platform/ui/CloseIcon';
import { ApiFailed } from '@platform/ui/ListStates';
import { Shimmer } from '@platform/ui/Shimmer';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { sheetStyles } from './sheetStyles';
import { TaxBreakdown } from './TaxBreakdown';
import { fetchCurrentTdsBreakdown, fetchWithdrawalTaxBreakdownInfo } from './tdsApi';

/** Shows how the tax of the financial year so far, or of one withdrawal, is calculated. */
export default function TaxBreakdownModal({ onClose, data }: DialogProps<'TDS_TAX_BREAKDOWN'>) {
  const { transactionId, withdrawalData, isCurrentBreakdown = false } = data;
  // A request needs the flag for the current year or an id. Without this condition,
  // `String(transactionId)` would put the word "undefined" into the URL.
  const isMissing = !withdrawalData && Boolean(isCurrentBreakdown || transactionId);
  const fetchBreakdown = async () => {
    // The flag wins if an id is given as well.
    const result = isCurrentBreakdown
      ? await fetchCurrentTdsBreakdown()
      : await fetchWithdrawalTaxBreakdownInfo(String(transactionId));
    // A reply can arrive and still report failure in its body. It then gives undefined, which
    // leads to the retry button.
    return isAccepted(result) ? result.body.data : undefined;
  };
  const { record, hasFailed, retry } = useLoadedData(fetchBreakdown, { loadsOnMount: isMissing });
  // Data from the caller goes before loaded data.
  const breakdown = withdrawalData ?? record;

  return (
    <BottomSheet style={sheetStyles.sheet}>
      <View style={sheetStyles.head}>
        <VXText style={sheetStyles.title} type={fontType.BC_20} weight={FONTS.medium}>
          {textsOf('tds')('taxBreakdown')}
        </VXText>
        <CloseButton onPress={onClose} size={normalize(36)} />
      </View>
      {breakdown && (
        <TaxBreakdown isCurrentBreakdown={isCurrentBreakdown} withdrawalData={breakdown} />
      )}
      {hasFailed && <ApiFailed onRetry={retry} />}
      {!breakdown && !hasFailed && (
        <Shimmer
          height={normalize(isCurrentBreakdown ? 230 : 490)}
          style={styles.placeholder}
          width="100%"
        />
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ placeholder: { borderRadius: normalize(10) } });
