import { newFile } from './files';
import { askPlayer, expoPermission, PERMISSIONS } from './permissions';
import { phone } from './phone';

const PHOTO = { width: 3000, height: 4000 };

/**
 * Creates the file of a picture. Its size in bytes is the width in pixels, so that tests can check
 * the width.
 */
const pictureFile = (path: string, width: number) => newFile(path, new Uint8Array(width));

const cameraPermission = async () => expoPermission(PERMISSIONS.camera);

/** Behaves like `ImagePickerModule.kt`: the camera saves its photo in the app's cache folder. */
export const imagePicker = {
  getCameraPermissionsAsync: cameraPermission,
  async requestCameraPermissionsAsync() {
    await askPlayer([PERMISSIONS.camera]);
    return cameraPermission();
  },
  async launchCameraAsync() {
    const fileName = 'photo.jpeg';
    const uri = pictureFile(`ImagePicker/${fileName}`, PHOTO.width);
    const file = { uri, fileName, mimeType: 'image/jpeg', fileSize: PHOTO.width };
    const result = { canceled: false, assets: [{ ...PHOTO, ...file, type: 'image' }] };
    if (!phone.closesAppForCamera) {
      return result;
    }
    phone.pendingPhoto = result;
    return new Promise(() => {});
  },
  async getPendingResultAsync() {
    const photo = phone.pendingPhoto;
    phone.pendingPhoto = null;
    return photo;
  },
};

/** Behaves like `ImageManipulatorModule.kt`: an image can't be used after its release. */
export function imageManipulator() {
  class Releasable extends globalThis.expo.SharedObject {
    isReleased = false;
    override release() {
      this.isReleased = true;
    }
  }

  class Image extends Releasable {
    constructor(
      readonly width: number,
      readonly height: number,
    ) {
      super();
    }
    async saveAsync({ format }: { format: string }) {
      if (this.isReleased || !['jpeg', 'png', 'webp'].includes(format)) {
        throw new Error(`Can't save the image as ${format}, or it has been released`);
      }
      const uri = pictureFile(`ImageManipulator/copy.${format}`, this.width);
      return { uri, width: this.width, height: this.height };
    }
  }

  class Context extends Releasable {
    size = PHOTO;
    resize(size: { width: number; height: number }) {
      this.size = size;
      return this;
    }
    renderAsync = async () => new Image(this.size.width, this.size.height);
  }

  return { manipulate: () => new Context(), Context, Image };
}
