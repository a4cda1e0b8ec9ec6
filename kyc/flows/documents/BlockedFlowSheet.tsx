import { formatYYYYMMDDToDDMMYYYY } from '@kyc/engine/dates';
import { CustomModalComponent } from '@kyc/engine/ui/CustomModalComponent';
import type { BlockedFlowConfig, DocumentConfig } from '@kyc/engine/uiConfig';
import { MINOR_DOB, NO, YES } from '@kyc/engine/vocabulary';
import { StyleSheet } from 'react-native';
import { fillIn } from '../fillIn';
import { DOB, STATE } from './fieldKeys';
import {
  handleBlockedFlowConfirmation,
  handleBlockedFlowFieldChange,
  shownReason,
  type UploadState,
} from './uploadState';

interface BlockedFlowSheetProps {
  state: UploadState;
  change: (state: UploadState) => void;
  config: DocumentConfig;
}

/**
 * Tells the user that the details of the document exclude them from paid games, and asks whether
 * these are correct. Closing the sheet confirms them.
 */
export function BlockedFlowSheet({ state, change, config }: BlockedFlowSheetProps) {
  const { data } = state;
  const reason = shownReason(state);
  const texts: Partial<BlockedFlowConfig['modal']> =
    (reason && config.blockedFlowConfigs?.[reason]?.modal) ?? {};
  const isMinor = reason === MINOR_DOB;
  const field = isMinor ? DOB : STATE;
  const value = isMinor ? formatYYYYMMDDToDDMMYYYY(data[DOB] ?? '') : data[STATE];
  const confirm = () => change(handleBlockedFlowConfirmation(state, config));
  return (
    <CustomModalComponent
      // The second question opens as a new sheet, so that a double tap doesn't answer it, too.
      key={reason}
      headerTxt={texts.modalTitle}
      headerTxtStyle={styles.start}
      onClose={confirm}
      onPrimaryBtnClick={confirm}
      onSecondaryBtnClick={() => change(handleBlockedFlowFieldChange(state, config))}
      primaryBtnText={texts.primaryCTA ?? NO}
      secondaryBtnText={texts.secondaryCTA ?? YES}
      subHeaderTxt={fillIn(texts.modalSubtitle ?? '', field, value)}
      subHeaderTxtStyle={styles.start}
      type="bottomsheet"
      variant="decision"
      visible={reason !== undefined}
    />
  );
}

const styles = StyleSheet.create({ start: { textAlign: 'left' } });
