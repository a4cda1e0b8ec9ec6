import { ErrorView } from '@app/ui/ErrorView';
import { restartApp } from '@device/phone/restart';
import { hideSplash } from '@device/screen/splash';
import { crashReports } from '@device/services/crashReports';
import { overTheAir } from '@device/updates/overTheAir';
import { Component, type ReactNode } from 'react';

interface State {
  hasFailed: boolean;
}

/**
 * Offers to restart the app after an error during rendering, because React then removes all
 * components.
 */
export class KvErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = { hasFailed: false };

  static getDerivedStateFromError(error: unknown): State {
    // Rethrow while a new over-the-air release is on trial: only an uncaught error brings back the
    // previous release.
    if (overTheAir.isOnTrial()) {
      throw error;
    }
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error): void {
    crashReports.captureException(error);
    hideSplash();
  }

  override render() {
    return this.state.hasFailed ? (
      <ErrorView
        flowName="ErrorBoundary"
        retry={restartApp}
        containerStyles={{ paddingTop: 0, justifyContent: 'center' }}
      />
    ) : (
      this.props.children
    );
  }
}
