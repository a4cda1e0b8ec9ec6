/*
 * Maps one document's progress bar texts onto `ProgressBarComponent`, sets `start` on every render
 * and passes `isDone` on as the completion flag, keeping no state.
 */
import type { DocumentConfig } from '@kyc/engine/uiConfig';
import { ProgressBarComponent } from '../ui/ProgressBarComponent';

interface ReadingProgressProps {
  texts: DocumentConfig['progressBar'];
  isDone: boolean;
}

export const ReadingProgress = ({ texts, isDone }: ReadingProgressProps) => (
  <ProgressBarComponent
    completionIcon={texts.onFinishIcon}
    completionText={texts.onFinishText}
    isCompleted={isDone}
    progressText={texts.displayText}
    progressTextVariant="h4Medium"
    start
  />
);
