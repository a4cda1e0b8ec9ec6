import { useTheme } from '@kyc/base/theme/context';
import { Bootstrap, type InitProps } from '@kyc/engine/Bootstrap';
import { useUIConfig } from '@kyc/engine/check';
import { GlobalConfigProvider } from '@kyc/engine/context';
import { findWorkflow } from '@kyc/engine/findWorkflow';
import { navigate, type SdkScreen } from '@kyc/engine/sdkNavigation';
import type { EventParameters, NavigationCallbacks } from '@kyc/engine/types';
import { CustomModalComponent } from '@kyc/engine/ui/CustomModalComponent';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { MinPOIComponent } from './minPan/MinPOIComponent';

export interface WorkflowPopupProps {
  eventName: string;
  eventParams: EventParameters;
  /** What the kit is started with where it doesn't run yet. */
  data: InitProps;
  /** Turning true begins the check. */
  invokeWorkflowPopup: boolean;
  navigationCallbacks: NavigationCallbacks;
  /** There was no answer, or a refusal, to what has to be verified. */
  onFailure?: () => void;
  /** Closes the app's dialog in which this is drawn. */
  cleanUp?: () => void;
  /** What the app shows until there is something to see. */
  children?: ReactNode;
}

/** Begins a check above the app's own screen; the PAN's number is asked for right there. */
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

  const begin = useEffectEvent(async (shouldContinue: () => boolean) => {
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
    let isWanted = invokeWorkflowPopup;
    if (isWanted) {
      void begin(() => isWanted);
    }
    return () => {
      isWanted = false;
    };
  }, [invokeWorkflowPopup]);

  return shown ? (
    <GlobalConfigProvider>
      {shown === 'MIN_POI' ? (
        <MinPOIComponent cleanUp={close} />
      ) : (
        <Invitation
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

/** Says what is coming before it takes the whole screen. */
function Invitation({ onClose, onStart }: { onClose: () => void; onStart: () => void }) {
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
