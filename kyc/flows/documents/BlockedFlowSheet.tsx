import { formatYYYYMMDDToDDMMYYYY } from '@kyc/engine/dates';
import { CustomModalComponent } from '@kyc/engine/ui/CustomModalComponent';
import type { BlockedFlowConfig, DocumentConfig } from '@kyc/engine/uiConfig';
import { NO, YES } from '@kyc/engine/vocabulary';
import { StyleSheet } from 'react-native';
import { fillIn } from '../fillIn';
import { DOB, STATE } from './fieldKeys';
import {
  handleBlockedFlowConfirmation,
  handleBlockedFlowFieldChange,
  type UploadState,
} from './uploadState';

interface BlockedFlowSheetProps {
  state: UploadState;
  change: (state: UploadState) => void;
  config: DocumentConfig;
}

/** By these details he may not play for cash: are they right? Who closes the sheet says so. */
export function BlockedFlowSheet({ state, change, config }: BlockedFlowSheetProps) {
  const { showMinorDobModal: isMinor, showRestrictedStateModal, data } = state;
  const { MINOR_DOB, RESTRICTED_STATE } = config.blockedFlowConfigs ?? {};
  const texts: Partial<BlockedFlowConfig['modal']> =
    (isMinor ? MINOR_DOB : RESTRICTED_STATE)?.modal ?? {};
  const field = isMinor ? DOB : STATE;
  // As the form writes it.
  const value = isMinor ? formatYYYYMMDDToDDMMYYYY(data[DOB] ?? '') : data[STATE];
  const confirm = () => change(handleBlockedFlowConfirmation(state, config));
  return (
    <CustomModalComponent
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
      visible={isMinor || showRestrictedStateModal}
    />
  );
}

const styles = StyleSheet.create({ start: { textAlign: 'left' } });
