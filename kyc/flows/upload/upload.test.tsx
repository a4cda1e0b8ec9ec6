/*
 * Presses the buttons of the upload dialog and follows a picked, refused or recovered file to the
 * navigation that it leads to. The permission, picking and navigation logic of the flow runs for
 * real, while the device modules for the camera, the file picker, shrinking and deletion are
 * mocked, so each test steers the flow through their answers. Results are read from the parameters
 * given to `navigationRef.dispatch`, from the tracked events and from the discarded URIs. The
 * mocks are shared by the tests, so their recorded calls are cleared before each one.
 */
import { discardFile } from '@device/files/discardFile';
import { chooseFile, recoverPhoto, takePhoto } from '@device/files/filePicker';
import { openAppSettings } from '@device/phone/appSettings';
import { isIos } from '@device/phone/platform';
import { askMediaPermission, checkMediaPermission } from '@device/pictures/mediaPermission';
import { shrinkPicture } from '@device/pictures/shrinkPicture';
import { navigationRef } from '@device/screen/navigation';
import { keyValueStore } from '@device/store/storage';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import type { SideOfDocument } from '@kyc/engine/interruptedUpload';
import { trackEvent } from '@kyc/engine/trackEvent';
import { DocumentSide } from '@kyc/engine/vocabulary';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { getCameraPermission } from './permissions';
import { UploadModalComponent } from './UploadModalComponent';

jest.mock('@device/files/discardFile', () => ({ discardFile: jest.fn() }));
jest.mock('@device/files/filePicker', () => ({
  takePhoto: jest.fn(),
  chooseFile: jest.fn(),
  recoverPhoto: jest.fn(),
}));
// Only 'front.jpg' exists. A stored side with another URI counts as deleted, and `remainingSides`
// leaves it out.
jest.mock('@device/files/files', () => ({
  files: { exists: async (uri: string) => uri === 'front.jpg' },
}));
jest.mock('@device/pictures/shrinkPicture', () => ({
  shrinkPicture: jest.fn(async () => 'small.jpg'),
}));
// Access is granted by default, so `requestAccess` returns at its first check and sends no event.
// Tests about permissions override this for one call.
jest.mock('@device/pictures/mediaPermission', () => ({
  checkMediaPermission: jest.fn(async () => 'granted'),
  askMediaPermission: jest.fn(),
}));
jest.mock('@device/phone/appSettings', () => ({ openAppSettings: jest.fn() }));
// Android is the default. It selects the first event name of each pair and avoids the wait of 500
// ms before a picker opens.
jest.mock('@device/phone/platform', () => ({ isIos: jest.fn(() => false) }));
jest.mock('@kyc/engine/trackEvent', () => ({ trackEvent: jest.fn() }));

/**
 * Without `permissionChecks`, `pickDocumentFile` would return undefined before it opens anything.
 * The entry 'pdf' is matched as a part of the file type, so it excludes 'application/pdf' from
 * shrinking.
 */
const sdkConfigs = {
  permissionChecks: { cameraPermission: true, storagePermission: true },
  imageCompression: {
    enabled: true,
    maxWidth: 1600,
    maxHeight: 1600,
    format: 'JPEG',
    quality: 80,
    disabledFormats: ['pdf'],
  },
};
const permissionAlert = { heading: 'Camera needed', details: 'Allow it.', isCancellable: true };
/**
 * 'Camera' has an entry of its own in `SOURCES`. 'Files' has none and so reaches the fallback
 * `FILE_SOURCE`.
 */
const methods = ['Camera', 'Files'].map((type) => ({
  type,
  icon: '',
  text: type,
  permissionAlert,
}));
const photo = { uri: 'big.jpg', name: 'a.jpg', type: 'image/jpeg', size: 9, width: 4, height: 3 };
const pdf = { uri: 'a.pdf', name: 'a.pdf', type: 'application/pdf', size: 9 };
const front = { uri: 'front.jpg', name: '', type: 'image/jpeg', size: 1 };

const dispatch = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});
const closeModal = jest.fn();

/**
 * `document` is spread last, so its values replace the default side and type.
 */
const openDialog = (document: Partial<SideOfDocument> = {}) =>
  render(
    <UploadModalComponent
      closeModal={closeModal}
      documentSide={DocumentSide.FRONT}
      documentTypeString="pan"
      openModal
      uploadMethodsConfig={{ methods, arrowIcon: '' }}
      uploadModalConfig={{ title: 'Add your PAN card', instructions: [] }}
      {...document}
    />,
  );

async function addFileFrom(method: string, document: Partial<SideOfDocument> = {}) {
  openDialog(document);
  await act(async () => {
    // Not awaited, because some tests answer a dialog only later.
    void fireEvent.press(screen.getByLabelText(method));
  });
}

/** Parameters of the latest navigation. */
const openedScreen = () =>
  (dispatch.mock.lastCall?.[0] as { payload: { params: unknown } } | undefined)?.payload.params;
/**
 * Keeps only events about permissions and added files, so that other events of the dialog don't
 * disturb the comparisons.
 */
const trackedActions = () =>
  jest.mocked(trackEvent).mock.calls.filter(([key]) => key.includes('_ACTION_'));

beforeEach(() => {
  // This clears recorded calls but not implementations. An answer set with `mockResolvedValue`
  // stays for later tests, so each test sets the answers it depends on.
  jest.clearAllMocks();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  Bootstrap.setUIConfig({ sdkConfigs });
});

test('a photo opens the preview as a smaller copy, with the properties of the original', async () => {
  jest.mocked(takePhoto).mockResolvedValue({ photo });
  await addFileFrom('Camera');
  expect(closeModal).toHaveBeenCalledTimes(1);
  expect(trackedActions()).toEqual([['CAMERA_SCREEN_ACTION_ANDROID', { action: 'Accept' }]]);
  // `photoOf` turns the width 4 and the height 3 into `aspectRatio`. Shrinking then replaces only
  // `uri`, so `size` is still the 9 of the original.
  const frontDocument = {
    uri: 'small.jpg',
    name: 'a.jpg',
    type: 'image/jpeg',
    size: 9,
    aspectRatio: 4 / 3,
  };
  expect(openedScreen()).toMatchObject({
    screen: 'parallel_flow',
    params: {
      screen: 'preview_screen',
      params: { documentTypeString: 'pan', documentSide: DocumentSide.FRONT, frontDocument },
    },
  });
});

// The target depends on `isTwoSided`: 'voter' has two sides and skips the preview, 'pan' has one
// and needs it.
test.each([
  ['pan', 'preview_screen'],
  ['voter', 'upload_screen'],
])(
  'a PDF for the document "%s" opens %s, without being shrunk, and the other side is kept',
  async (type, target) => {
    jest.mocked(chooseFile).mockResolvedValue(pdf);
    const document = { documentTypeString: type, frontDocument: front };
    await addFileFrom('Files', { ...document, documentSide: DocumentSide.BACK });
    // The new file is stored under `backDocument` because the side is BACK, and `frontDocument`
    // passes through `openNextScreen` untouched.
    expect(openedScreen()).toMatchObject({
      params: { screen: target, params: { ...document, backDocument: pdf } },
    });
    expect(shrinkPicture).not.toHaveBeenCalled();
  },
);

// `photoOf` looks only at `photo`, not at `errorCode`. Both answers therefore give undefined and
// are tracked as 'Deny'.
test.each([
  ['the user cancels', {}],
  ['the camera fails', { errorCode: 'ERR' }],
])('no screen opens if %s', async (_, photoAnswer) => {
  jest.mocked(takePhoto).mockResolvedValue(photoAnswer);
  await addFileFrom('Camera');
  expect(trackedActions()).toEqual([['CAMERA_SCREEN_ACTION_ANDROID', { action: 'Deny' }]]);
  expect(dispatch).not.toHaveBeenCalled();
});

test('no screen opens if the picture can not be shrunk', async () => {
  jest.mocked(takePhoto).mockResolvedValue({ photo });
  // The error is caught in `pickDocumentFile`, which then returns undefined as if nothing had been
  // picked. It is rejected only once, so later tests get 'small.jpg' again.
  jest.mocked(shrinkPicture).mockRejectedValueOnce(new Error('no picture'));
  await addFileFrom('Camera');
  expect(dispatch).not.toHaveBeenCalled();
});

test('a photo that arrives after a game has started opens no screen, and is deleted', async () => {
  const route = jest.spyOn(navigationRef, 'getCurrentRoute');
  route.mockReturnValue({ key: 'kyc', name: 'main_screen' });
  // The route changes while the camera is open, after `shouldContinue` has already allowed the
  // pick.
  jest.mocked(takePhoto).mockImplementation(async () => {
    route.mockReturnValue({ key: 'game', name: 'GameTable' });
    return { photo };
  });
  await addFileFrom('Camera');
  // Clearing the mocks wouldn't remove the fixed route, and later tests would still seem to be in
  // the game.
  route.mockRestore();
  expect(dispatch).not.toHaveBeenCalled();
  // `shrinkIfConfigured` registers the original before it shrinks and the smaller file afterwards.
  // The Set keeps that order.
  expect(jest.mocked(discardFile).mock.calls.map(([uri]) => uri)).toEqual(['big.jpg', 'small.jpg']);
});

describe('an upload that was interrupted in the camera', () => {
  /** Stores the upload as an earlier run of the app has left it. */
  const interrupt = (document: object) =>
    keyValueStore.set(
      'kyc-interrupted-upload',
      JSON.stringify({ document, startedAt: Date.now() }),
    );
  const document = { documentTypeString: 'voter', documentSide: DocumentSide.BACK };
  let recover: (file: typeof photo | undefined) => void;

  beforeEach(() => {
    // The promise stays open until the test calls `recover`, so the loader can be observed first.
    // `recover` is assigned at once, because a promise runs its executor synchronously.
    jest.mocked(recoverPhoto).mockReturnValue(
      new Promise((done) => {
        recover = done;
      }),
    );
  });

  test.each([
    ['is kept', 'front.jpg', front],
    ['is asked for again if its file is missing', 'missing.jpg', undefined],
  ])('continues after a loader, and the other side %s', async (_, uri, frontDocument) => {
    await interrupt({ ...document, frontDocument: { ...front, uri } });
    // The dialog is opened for the front although the stored upload was for the back. The stored
    // side must win, or the photo would be filed under the wrong one.
    openDialog({ ...document, documentSide: DocumentSide.FRONT });
    await screen.findByLabelText('Loading');
    expect(screen.queryByLabelText('Camera')).toBeNull();
    await act(async () => recover(photo));
    // There is no `aspectRatio` here, because `recoverDocumentFile` uses `fileOf` and not
    // `photoOf`.
    const backDocument = { uri: 'small.jpg', name: 'a.jpg', type: 'image/jpeg', size: 9 };
    // Unlike `toMatchObject`, this compares the whole object, so a `frontDocument` whose file is
    // missing would make the test fail.
    expect(openedScreen()).toHaveProperty('params.params', {
      ...document,
      backDocument,
      ...(frontDocument && { frontDocument }),
    });
  });

  test('offers the choices again if there is no photo, and without a loader the next time', async () => {
    await interrupt(document);
    openDialog(document);
    await screen.findByLabelText('Loading');
    await act(async () => recover(undefined));
    screen.getByLabelText('Camera');
    screen.unmount();
    openDialog(document);
    // Lets pending promises settle. Otherwise the loader could be absent merely because the stored
    // upload hadn't been read yet.
    await act(async () => {});
    expect(screen.queryByLabelText('Loading')).toBeNull();
  });
});

describe('camera permission', () => {
  const alert = jest.spyOn(Alert, 'alert');

  test('on iOS, no event is sent if the user allows the first request', async () => {
    // The single `true` is used up by the iOS branch of `requestAccess`. Calling
    // `getCameraPermission` directly ensures that no other code takes it first.
    jest.mocked(isIos).mockReturnValueOnce(true);
    jest.mocked(checkMediaPermission).mockResolvedValueOnce('denied');
    jest.mocked(askMediaPermission).mockResolvedValueOnce('granted');
    expect(await getCameraPermission('', '', true)).toBe(true);
    expect(trackEvent).not.toHaveBeenCalled();
  });

  test('the user is asked if the system still allows that', async () => {
    jest.mocked(checkMediaPermission).mockResolvedValueOnce('denied');
    jest.mocked(askMediaPermission).mockResolvedValueOnce('granted');
    jest.mocked(takePhoto).mockResolvedValue({ photo });
    await addFileFrom('Camera');
    // Only the first event is compared, because the accepted photo adds a camera event after it.
    expect(trackedActions()[0]).toEqual(['PHOTO_PERMISSION_ACTION_ANDROID', { action: 'Accept' }]);
    expect(dispatch).toHaveBeenCalled();
  });

  test.each([
    ['opens the settings', true],
    ['dismisses the alert', false],
  ])('after a final refusal the camera stays closed, even if the user %s', async (_, proceeds) => {
    // 'blocked' is neither 'granted' nor 'denied', so the system isn't asked again and the alert
    // appears at once.
    jest.mocked(checkMediaPermission).mockResolvedValueOnce('blocked');
    await addFileFrom('Camera');
    const [, , buttons, options] = alert.mock.lastCall ?? [];
    // `requestAccess` waits for this answer. `onDismiss` is available because `permissionAlert` is
    // cancellable.
    await act(async () => (proceeds ? buttons?.[0]?.onPress?.() : options?.onDismiss?.()));
    expect(openAppSettings).toHaveBeenCalledTimes(proceeds ? 1 : 0);
    expect(trackedActions()).toEqual([['PHOTO_PERMISSION_ACTION_ANDROID', { action: 'Deny' }]]);
    expect(takePhoto).not.toHaveBeenCalled();
  });
});
