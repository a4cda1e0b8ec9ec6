import { type DocumentParams, navigateToUploadScreen } from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { DocumentConfig } from '@kyc/engine/uiConfig';
import { useState } from 'react';
import { pause, useLeadOn } from '../screenHooks';
import { type ReadingFailure, readDocument } from './readDocument';

const DONE_MS = 1000;

/** Has the pictures of a document read, and shows on the upload screen what stands on them. */
export function useReading(held: DocumentParams, config: DocumentConfig) {
  const leadOn = useLeadOn();
  const [reading, setReading] = useState<'none' | 'running' | 'done'>('none');

  /** Answers only why it has failed. */
  async function read(): Promise<ReadingFailure | undefined> {
    const { documentTypeString, frontDocument, backDocument } = held;
    if (!frontDocument) {
      return undefined;
    }
    setReading('running');
    trackEvent('KYC_DOC_PROCESSING_SCREEN_LOADED', {
      documentName: documentTypeString,
      numberOfDocumentsSubmitted: backDocument ? 2 : 1,
    });
    const answer = await readDocument(frontDocument, backDocument, config);
    if ('errorText' in answer) {
      setReading('none');
      return answer;
    }
    setReading('done');
    await pause(DONE_MS);
    leadOn(() => {
      setReading('none');
      navigateToUploadScreen({ ...held, ...answer, isExtractionPerformed: true });
    });
    return undefined;
  }

  return { reading, read };
}
