import { randomUUID } from 'node:crypto';
import { deleteFile, newFile, readFile } from './files';
import { askPlayer, expoPermission, PERMISSIONS } from './permissions';
import { phone } from './phone';

const PHOTO = { width: 3000, height: 4000 };

/**
 * Creates a picture with a new name in a cache folder. Its size in bytes is the width in pixels, so
 * that tests can check the width.
 */
const newPicture = (folder: string, width: number) =>
  newFile(`${folder}/${randomUUID()}.jpeg`, new Uint8Array(width));

const cameraPermission = async () => expoPermission(PERMISSIONS.camera);

/**
 * Behaves like `ImagePickerModule.kt`: the camera saves its photo in the app's cache folder, and the
 * module returns a copy. If Android ends the app before, the camera's file remains.
 */
export const imagePicker = {
  getCameraPermissionsAsync: cameraPermission,
  async requestCameraPermissionsAsync() {
    await askPlayer([PERMISSIONS.camera]);
    return cameraPermission();
  },
  async launchCameraAsync() {
    const cameraFile = newPicture('ImagePicker', PHOTO.width);
    if (phone.closesAppForCamera) {
      phone.hasPhoto = true;
      return new Promise(() => {});
    }
    const uri = newPicture('ImagePicker', PHOTO.width);
    deleteFile(cameraFile);
    const fileName = cameraFile.split('/').at(-1);
    const file = { uri, fileName, mimeType: 'image/jpeg', fileSize: PHOTO.width };
    return { canceled: false, assets: [{ ...PHOTO, ...file, type: 'image' }] };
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
      const uri = newPicture('ImageManipulator', this.width);
      return { uri, width: this.width, height: this.height };
    }
  }

  class Context extends Releasable {
    size = PHOTO;
    constructor(readonly source: string) {
      super();
    }
    resize(size: { width: number; height: number }) {
      this.size = size;
      return this;
    }
    async renderAsync() {
      readFile(this.source);
      return new Image(this.size.width, this.size.height);
    }
  }

  return { manipulate: (source: string) => new Context(source), Context, Image };
}
