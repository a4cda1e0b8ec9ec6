import { chooseFile, takePhoto } from '@device/files/filePicker';
import { openAppSettings } from '@device/phone/appSettings';
import { isIos } from '@device/phone/platform';
import { askMediaPermission, checkMediaPermission } from '@device/pictures/mediaPermission';
import { shrinkPicture } from '@device/pictures/shrinkPicture';
import { navigationRef } from '@device/screen/navigation';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { trackEvent } from '@kyc/engine/trackEvent';
import { DocumentSide } from '@kyc/engine/vocabulary';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { SideOfDocument } from './nextScreen';
import { getCameraPermission } from './permissions';
import { UploadModalComponent } from './UploadModalComponent';

jest.mock('@device/files/filePicker', () => ({ takePhoto: jest.fn(), chooseFile: jest.fn() }));
jest.mock('@device/pictures/shrinkPicture', () => ({
  shrinkPicture: jest.fn(async () => 'small.jpg'),
}));
jest.mock('@device/pictures/mediaPermission', () => ({
  checkMediaPermission: jest.fn(async () => 'granted'),
  askMediaPermission: jest.fn(),
}));
jest.mock('@device/phone/appSettings', () => ({ openAppSettings: jest.fn() }));
jest.mock('@device/phone/platform', () => ({ isIos: jest.fn(() => false) }));
jest.mock('@kyc/engine/trackEvent', () => ({ trackEvent: jest.fn() }));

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
const methods = ['Camera', 'Files'].map((type) => ({
  type,
  icon: '',
  text: type,
  permissionAlert,
}));
const photo = { uri: 'big.jpg', name: 'a.jpg', type: 'image/jpeg', size: 9, width: 4, height: 3 };
const pdf = { uri: 'a.pdf', name: 'a.pdf', type: 'application/pdf', size: 9 };
const front = { uri: 'front.jpg', name: '', type: 'image/jpeg', size: 1 };

const open = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});
const closeModal = jest.fn();

async function supply(method: string, document: Partial<SideOfDocument> = {}) {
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
  await act(async () => {
    // Not waited for: some answers come only later.
    void fireEvent.press(screen.getByLabelText(method));
  });
}

/** The last screen that was opened, and what with. */
const opened = () =>
  (open.mock.lastCall?.[0] as { payload: { params: unknown } } | undefined)?.payload.params;
const actions = () =>
  jest.mocked(trackEvent).mock.calls.filter(([key]) => key.includes('_ACTION_'));

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  Bootstrap.setUIConfig({ sdkConfigs });
});

test('a photo goes on smaller, and is told of as it was taken', async () => {
  jest.mocked(takePhoto).mockResolvedValue({ photo });
  await supply('Camera');
  expect(closeModal).toHaveBeenCalledTimes(1);
  expect(actions()).toEqual([['CAMERA_SCREEN_ACTION_ANDROID', { action: 'Accept' }]]);
  const frontDocument = {
    uri: 'small.jpg',
    name: 'a.jpg',
    type: 'image/jpeg',
    size: 9,
    aspectRatio: 4 / 3,
  };
  expect(opened()).toMatchObject({
    screen: 'parallel_flow',
    params: {
      screen: 'preview_screen',
      params: { documentTypeString: 'pan', documentSide: DocumentSide.FRONT, frontDocument },
    },
  });
});

test.each([
  ['pan', 'preview_screen'],
  ['voter', 'upload_screen'],
])('a PDF as "%s" goes to the %s, unshrunk, beside the other side', async (type, target) => {
  jest.mocked(chooseFile).mockResolvedValue(pdf);
  const document = { documentTypeString: type, frontDocument: front };
  await supply('Files', { ...document, documentSide: DocumentSide.BACK });
  expect(opened()).toMatchObject({
    params: { screen: target, params: { ...document, backDocument: pdf } },
  });
  expect(shrinkPicture).not.toHaveBeenCalled();
});

test.each([
  ['going back', {}],
  ['a broken camera', { errorCode: 'ERR' }],
])('%s hands nothing on', async (_, answer) => {
  jest.mocked(takePhoto).mockResolvedValue(answer);
  await supply('Camera');
  expect(actions()).toEqual([['CAMERA_SCREEN_ACTION_ANDROID', { action: 'Deny' }]]);
  expect(open).not.toHaveBeenCalled();
});

test('a picture that can not be shrunk leaves the user where he was', async () => {
  jest.mocked(takePhoto).mockResolvedValue({ photo });
  jest.mocked(shrinkPicture).mockRejectedValueOnce(new Error('no picture'));
  await supply('Camera');
  expect(open).not.toHaveBeenCalled();
});

test('a picture that comes when a game has begun opens nothing over it', async () => {
  const route = jest.spyOn(navigationRef, 'getCurrentRoute');
  route.mockReturnValue({ key: 'kyc', name: 'main_screen' });
  jest.mocked(takePhoto).mockImplementation(async () => {
    route.mockReturnValue({ key: 'game', name: 'GameTable' });
    return { photo };
  });
  await supply('Camera');
  route.mockRestore();
  expect(takePhoto).toHaveBeenCalled();
  expect(open).not.toHaveBeenCalled();
});

describe('before the camera opens', () => {
  const alert = jest.spyOn(Alert, 'alert');

  test('an iPhone asks for the camera without an event', async () => {
    jest.mocked(isIos).mockReturnValueOnce(true);
    jest.mocked(checkMediaPermission).mockResolvedValueOnce('denied');
    jest.mocked(askMediaPermission).mockResolvedValueOnce('granted');
    expect(await getCameraPermission('', '', true)).toBe(true);
    expect(trackEvent).not.toHaveBeenCalled();
  });

  test('who may still be asked is asked', async () => {
    jest.mocked(checkMediaPermission).mockResolvedValueOnce('denied');
    jest.mocked(askMediaPermission).mockResolvedValueOnce('granted');
    jest.mocked(takePhoto).mockResolvedValue({ photo });
    await supply('Camera');
    expect(actions()[0]).toEqual(['PHOTO_PERMISSION_ACTION_ANDROID', { action: 'Accept' }]);
    expect(open).toHaveBeenCalled();
  });

  test.each([
    ['goes on to the settings', true],
    ['turns the alert away', false],
  ])('who has refused for good and %s gets no camera', async (_, proceeds) => {
    jest.mocked(checkMediaPermission).mockResolvedValueOnce('blocked');
    await supply('Camera');
    const [, , buttons, options] = alert.mock.lastCall ?? [];
    await act(async () => (proceeds ? buttons?.[0]?.onPress?.() : options?.onDismiss?.()));
    expect(openAppSettings).toHaveBeenCalledTimes(proceeds ? 1 : 0);
    expect(actions()).toEqual([['PHOTO_PERMISSION_ACTION_ANDROID', { action: 'Deny' }]]);
    expect(takePhoto).not.toHaveBeenCalled();
  });
});
