import { setUpdateProgress } from '@platform/core/actions/update';
import type { PackageUrlsByAbi } from '@platform/core/configurationRecords';
import { runAfterGame } from '@platform/core/runningGame';
import type { PlatformState } from '@platform/core/slices';
import { dispatchAction } from '@platform/core/store';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { getApkDownloadPath, getDefaultAppDownloadURLs } from '../constants';
import { downloadHash, initAppDownload } from './download';
import { initiateAppInstall, NOT_GENUINE } from './install';
import { hasPackageToInstall, packageUrlsFor } from './verification';

/**
 * After this time the package on the phone is checked with the digest from an earlier visit, so that
 * the player can continue on a bad connection.
 */
const MAX_DIGEST_WAIT_MS = 3000;

interface Options {
  addresses?: PackageUrlsByAbi;
  fileName: string;
  /** The caller knows that a verified package is already on the phone. */
  isReady?: boolean;
  /** The package is the paid app, not a newer version of this one. */
  isUpgrade?: boolean;
  onBegin?: () => void;
  onDownloaded?: () => void;
  onDownloadFailed?: () => void;
  /** Returns whether an error with this code from the installer is shown as a failure. */
  countsAsFailure?: (code: string) => boolean;
}

/**
 * Downloads an app package from the company's website, verifies it and opens the installer. Returns
 * the state for the screen, and the functions for its buttons.
 */
export function usePackageUpdate(options: Options) {
  const { addresses = getDefaultAppDownloadURLs(), fileName, isUpgrade } = options;
  const current = { ...options, addresses };
  const latest = useRef(current);
  latest.current = current;
  const [isReady, setReady] = useState(options.isReady === true);
  const [isChecked, setChecked] = useState(options.isReady === true);
  const [isStarted, setStarted] = useState(false);
  /** Code from `INSTALLER_ERROR`, `NOT_GENUINE` or "DOWNLOAD". Empty if nothing has failed. */
  const [failure, setFailure] = useState('');
  const jobId = useRef<number>(undefined);
  const isBusy = useRef(false);
  const progress = useSelector(({ updateStore }: PlatformState) =>
    Number(updateStore.updateProgress ?? 0),
  );
  // True also if another screen has started the download.
  const isRunning = progress > 0 && progress < 1;

  /** Undefined after the start of a download, which makes the result of a running one outdated. */
  const latestVerification = useRef<object>(undefined);
  const verify = useCallback(async (hasNewDigest: boolean) => {
    if (isBusy.current) {
      return;
    }
    const verification = {};
    latestVerification.current = verification;
    const isGenuine = await hasPackageToInstall(hasNewDigest);
    if (latestVerification.current === verification) {
      setReady((before) => isGenuine || (before && latest.current.isReady === true));
      setChecked(true);
    }
  }, []);
  const check = useCallback(async () => {
    const timer = setTimeout(verify, MAX_DIGEST_WAIT_MS, false);
    const hasNewDigest = await downloadHash((await packageUrlsFor(latest.current.addresses)).hash);
    clearTimeout(timer);
    await verify(hasNewDigest);
  }, [verify]);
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
    latestVerification.current = undefined;
    try {
      const { _64Bit, _32Bit } = latest.current.addresses;
      // Downloads the digest again, because a newer package may have been published in the
      // meantime. The package doesn't wait for it, so that the progress appears at once.
      const { hash } = await packageUrlsFor(latest.current.addresses);
      const digest = downloadHash(hash);
      const finish = async () => {
        // The installer deletes a package that doesn't match the digest. So if only the old digest is
        // on the phone, try again, and show the button for the installation only after that.
        if (!(await digest)) {
          await downloadHash(hash);
        }
        setStarted(false);
        setReady(true);
        // The player may have started a game in the meantime. Then the installer opens after it.
        runAfterGame(() => void install());
      };
      await initAppDownload({
        init: () => {
          // The last download may have been complete, but not genuine.
          dispatchAction(setUpdateProgress(0));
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
          void finish();
        },
        onDownloadFailure: () => {
          latest.current.onDownloadFailed?.();
          setStarted(false);
          setFailure('DOWNLOAD');
          dispatchAction(setUpdateProgress(0));
        },
      });
    } finally {
      isBusy.current = false;
    }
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
