import { setUpdateProgress } from '@platform/core/actions/update';
import type { PackageUrlsByAbi } from '@platform/core/configurationRecords';
import { afterGame } from '@platform/core/runningGame';
import type { PlatformState } from '@platform/core/slices';
import { dispatchAction } from '@platform/core/store';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { getApkDownloadPath, getDefaultAppDownloadURLs } from '../constants';
import { downloadHash, initAppDownload } from './download';
import { initiateAppInstall, NOT_GENUINE } from './install';
import { isAppAlreadyDownloadedV2, packageUrlsFor } from './verification';

interface Options {
  addresses?: PackageUrlsByAbi;
  fileName: string;
  /** A genuine package is here, the opener says. */
  isReady?: boolean;
  /** The package is another app's, the paid one's. */
  isUpgrade?: boolean;
  onBegin?: () => void;
  onDownloaded?: () => void;
  onDownloadFailed?: () => void;
  /** Answers whether this failure counts. */
  countsAsFailure?: (code: string) => boolean;
}

/** The way of an app package from the website to the phone's installer, step by step. */
export function usePackageUpdate(options: Options) {
  const { addresses = getDefaultAppDownloadURLs(), fileName, isUpgrade } = options;
  const latest = useRef(options);
  latest.current = options;
  const [isReady, setReady] = useState(options.isReady === true);
  const [isChecked, setChecked] = useState(options.isReady === true);
  const [isStarted, setStarted] = useState(false);
  /** The installer's code, or what went wrong before it was asked. */
  const [failure, setFailure] = useState('');
  const jobId = useRef<number>(undefined);
  const isBusy = useRef(false);
  const progress = useSelector(({ updateStore }: PlatformState) =>
    Number(updateStore.updateProgress ?? 0),
  );
  // Another screen may have begun it.
  const isRunning = progress > 0 && progress < 1;
  const places = useRef(addresses);
  places.current = addresses;

  const check = useCallback(async () => {
    await downloadHash((await packageUrlsFor(places.current)).hash);
    const isGenuine = await isAppAlreadyDownloadedV2();
    setReady((before) => isGenuine || (before && latest.current.isReady === true));
    setChecked(true);
  }, []);
  useEffect(() => {
    if (!isRunning && !isBusy.current) {
      void check();
    }
  }, [check, isRunning]);

  const install = useCallback(async () => {
    await initiateAppInstall(
      {
        params: { isAutoDownload: true, apkPath: getApkDownloadPath() },
        init: ({ apkPath }) => {
          setFailure((before) => (before === '5001' ? before : ''));
          return apkPath;
        },
        fileName,
        onError: ({ message }) => {
          if (message === NOT_GENUINE) {
            setReady(false);
          }
          if (message === NOT_GENUINE || (latest.current.countsAsFailure?.(message) ?? true)) {
            setFailure(message);
          }
        },
      },
      isUpgrade,
    );
  }, [fileName, isUpgrade]);

  const download = useCallback(async () => {
    if (isBusy.current) {
      return;
    }
    isBusy.current = true;
    const { _64Bit, _32Bit } = places.current;
    // What was published meanwhile has another digest.
    await downloadHash((await packageUrlsFor(places.current)).hash);
    await initAppDownload({
      init: () => {
        setFailure('');
        setStarted(true);
      },
      apkDownloadUrl64Bit: _64Bit.apk,
      apkDownloadUrl32Bit: _32Bit.apk,
      filePath: getApkDownloadPath(),
      begin: () => latest.current.onBegin?.(),
      updateProgress: (text) => dispatchAction(setUpdateProgress(text)),
      setJobId: (job) => {
        jobId.current = job.jobId;
      },
      onDownloadSuccess: () => {
        latest.current.onDownloaded?.();
        setStarted(false);
        setReady(true);
        // The player may have gone on to a game meanwhile.
        afterGame(() => void install());
      },
      onDownloadFailure: () => {
        latest.current.onDownloadFailed?.();
        setStarted(false);
        setFailure('DOWNLOAD');
        dispatchAction(setUpdateProgress(0));
      },
    });
    isBusy.current = false;
  }, [install]);

  return {
    isReady,
    isChecked,
    isDownloading: isStarted || isRunning,
    hasFailed: failure !== '',
    progress,
    jobId,
    download,
    install,
  };
}
