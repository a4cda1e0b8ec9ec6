/*
 * Opens the SDK's workflow popup as soon as the dialog is rendered, with a loader in a window as
 * its content. Both going back and the popup's clean-up close the dialog.
 */
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { WorkflowPopup } from '@kyc/flows/WorkflowPopup';
import type { DialogProps } from '@platform/core/area';
import { Loader } from '@platform/ui/Loader';

/** Starts an identity check above the current screen. */
export default function KycModal({ data, onClose }: DialogProps<'OSTRA_KYC_MODAL'>) {
  // The remaining fields go to the popup unchanged. They are spread first, so the props written
  // after them win, and `data` can't replace `cleanUp`.
  const { event, initProps, ...invocation } = data;
  return (
    <WorkflowPopup
      {...invocation}
      cleanUp={onClose}
      data={initProps}
      eventName={event}
      invokeWorkflowPopup
    >
      <ModalWindow onBack={onClose}>
        <Loader isLoading />
      </ModalWindow>
    </WorkflowPopup>
  );
}
