import { newFile } from './files';
import { askPlayer, expoPermission, PERMISSIONS } from './permissions';

const PHOTO = { width: 3000, height: 4000 };

/** A picture's file has here as many bytes as the picture is wide. */
const pictureFile = (path: string, width: number) => newFile(path, new Uint8Array(width));

const cameraPermission = async () => expoPermission(PERMISSIONS.camera);

/** Of `ImagePickerModule.kt`: the camera leaves its photo in a folder of the app. */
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
    return { canceled: false, assets: [{ ...PHOTO, ...file, type: 'image' }] };
  },
};

/** Of `ImageManipulatorModule.kt`. What was let go can't be used any more. */
export function imageManipulator() {
  class Held extends globalThis.expo.SharedObject {
    isReleased = false;
    override release() {
      this.isReleased = true;
    }
  }

  class Image extends Held {
    constructor(
      readonly width: number,
      readonly height: number,
    ) {
      super();
    }
    async saveAsync({ format }: { format: string }) {
      if (this.isReleased || !['jpeg', 'png', 'webp'].includes(format)) {
        throw new Error(`This picture can't be saved as ${format}`);
      }
      const uri = pictureFile(`ImageManipulator/copy.${format}`, this.width);
      return { uri, width: this.width, height: this.height };
    }
  }

  class Context extends Held {
    size = PHOTO;
    resize(size: { width: number; height: number }) {
      this.size = size;
      return this;
    }
    renderAsync = async () => new Image(this.size.width, this.size.height);
  }

  return { manipulate: () => new Context(), Context, Image };
}
