import { ErrorView } from '@app/ui/ErrorView';
import { restartApp } from '@device/phone/restart';
import { hideSplash } from '@device/screen/splash';
import { crashReports } from '@device/services/crashReports';
import { overTheAir } from '@device/updates/overTheAir';
import { Component, type ReactNode } from 'react';

interface State {
  hasFailed: boolean;
}

/** A failure while drawing takes the whole tree with it; only a fresh start helps then. */
export class KvErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = { hasFailed: false };

  static getDerivedStateFromError(error: unknown): State {
    // The code before comes back, which helps more than a fresh start of this one.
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
