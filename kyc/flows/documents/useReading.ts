/*
 * Runs one reading of the pictures and exposes its progress as 'none', 'running' or 'done'. A
 * failure is returned to the caller, while the details of a success travel as navigation
 * parameters and not as a return value.
 */
import { type DocumentParams, navigateToUploadScreen } from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { DocumentConfig } from '@kyc/engine/uiConfig';
import { useState } from 'react';
import { pause, useRunWhenFocused } from '../screenHooks';
import { type ReadingFailure, readDocument } from './readDocument';

const DONE_SHOWN_MS = 1000;

/**
 * Lets the server read the pictures of a document, and opens the upload screen with the details.
 */
export function useReading(params: DocumentParams, config: DocumentConfig) {
  const runWhenFocused = useRunWhenFocused();
  const [reading, setReading] = useState<'none' | 'running' | 'done'>('none');

  /** Returns why the reading has failed, or undefined after a success. */
  async function read(): Promise<ReadingFailure | undefined> {
    const { documentTypeString, frontDocument, backDocument } = params;
    // Without a front picture nothing is sent, and the caller gets the same undefined as after a
    // success.
    if (!frontDocument) {
      return undefined;
    }
    setReading('running');
    trackEvent('KYC_DOC_PROCESSING_SCREEN_LOADED', {
      documentName: documentTypeString,
      numberOfDocumentsSubmitted: backDocument ? 2 : 1,
    });
    const result = await readDocument(frontDocument, backDocument, config);
    if ('errorText' in result) {
      setReading('none');
      return result;
    }
    setReading('done');
    await pause(DONE_SHOWN_MS);
    runWhenFocused(() => {
      setReading('none');
      // Spreading `result` after `params` lets the fresh values win over parameters of the same
      // name, and keeps `reUpload` and `existingTaskId`.
      navigateToUploadScreen({ ...params, ...result, isExtractionPerformed: true });
    });
    return undefined;
  }

  return { reading, read };
}
