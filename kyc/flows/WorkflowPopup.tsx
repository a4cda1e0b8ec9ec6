import { useTheme } from '@kyc/base/theme/context';
import { Bootstrap, type InitProps } from '@kyc/engine/Bootstrap';
import { GlobalConfigProvider } from '@kyc/engine/context';
import { findWorkflow } from '@kyc/engine/findWorkflow';
import { useUIConfig } from '@kyc/engine/kycState';
import { navigate, type SdkScreen } from '@kyc/engine/sdkNavigation';
import type { EventParameters, NavigationCallbacks } from '@kyc/engine/types';
import { CustomModalComponent } from '@kyc/engine/ui/CustomModalComponent';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { MinPOIComponent } from './minPan/MinPOIComponent';

export interface WorkflowPopupProps {
  eventName: string;
  eventParams: EventParameters;
  /** Settings for starting the SDK, if it isn't running yet. */
  data: InitProps;
  /** The check starts when this becomes true. */
  invokeWorkflowPopup: boolean;
  navigationCallbacks: NavigationCallbacks;
  /**
   * Called if the workflow could not be loaded. If the gateway has refused it or the SDK can't be
   * started, `onAbort` is called first.
   */
  onFailure?: () => void;
  /** Closes the app's dialog that contains this component. */
  cleanUp?: () => void;
  /** Shown while the SDK has nothing to show, such as during the loading of the workflow. */
  children?: ReactNode;
}

/**
 * Starts an identity check from the app's current screen. The check of a PAN's number is a bottom
 * sheet above that screen. Other checks open a screen of their own, and the UI configuration
 * decides whether a dialog announces them first.
 */
export function WorkflowPopup({
  eventName: event,
  eventParams,
  data: initProps,
  invokeWorkflowPopup,
  navigationCallbacks,
  onFailure,
  cleanUp,
  children = null,
}: WorkflowPopupProps) {
  const [shown, setShown] = useState<'MIN_POI' | SdkScreen>();
  const close = () => {
    setShown(undefined);
    cleanUp?.();
  };

  const startCheck = useEffectEvent(async (shouldContinue: () => boolean) => {
    const invocation = { event, eventParams, navigationCallbacks, initProps };
    const found = await findWorkflow(invocation).catch(() => undefined);
    if (!shouldContinue()) {
      return;
    }
    if (found?.outcome !== 'open') {
      close();
      if (found?.outcome === 'complete') {
        navigationCallbacks.onComplete();
        return;
      }
      if (found) {
        navigationCallbacks.onAbort();
      }
      onFailure?.();
    } else if (found.workflowType === 'MIN_POI') {
      setShown('MIN_POI');
    } else if (Bootstrap.getUIConfig().invocationPopupConfig?.enabled) {
      setShown(found.screen);
    } else {
      close();
      navigate(found.screen);
    }
  });
  useEffect(() => {
    let isActive = invokeWorkflowPopup;
    if (isActive) {
      void startCheck(() => isActive);
    }
    return () => {
      isActive = false;
    };
  }, [invokeWorkflowPopup]);

  return shown ? (
    <GlobalConfigProvider>
      {shown === 'MIN_POI' ? (
        <MinPOIComponent cleanUp={close} />
      ) : (
        <Announcement
          onClose={close}
          onStart={() => {
            close();
            navigate(shown);
          }}
        />
      )}
    </GlobalConfigProvider>
  ) : (
    children
  );
}

/** Announces the check before its first screen opens. */
function Announcement({ onClose, onStart }: { onClose: () => void; onStart: () => void }) {
  const { colors, typography } = useTheme();
  const { heading, subHeading, ctaText } = useUIConfig().invocationPopupConfig ?? {};
  const start = { textAlign: 'left', color: colors.primaryText } as const;
  return (
    <CustomModalComponent
      headerTxt={heading}
      headerTxtStyle={[typography.h1Bold, start]}
      onClose={onClose}
      onSecondaryBtnClick={onStart}
      secondaryBtnText={ctaText}
      subHeaderTxt={subHeading}
      subHeaderTxtStyle={[typography.h3Regular, start]}
      type="bottomsheet"
      variant="action"
      visible
    />
  );
}
