import { navigationRef } from '@device/screen/navigation';
import { CommonActions } from '@react-navigation/native';
import { Bootstrap } from './Bootstrap';
import type { DetailPair, PickedFile } from './types';
import type { DocumentSide } from './vocabulary';

/** All screens of the SDK are nested in this route of the app. */
const ROUTE = 'compliance_sdk';

/**
 * A screen of the SDK with its parameters. If `screen` is a navigator, `params` contain the screen
 * in it.
 */
export interface SdkScreen {
  screen: string;
  params?: object;
  /** Covers only a part of the app's screen, so the background is transparent. */
  isSheet?: boolean;
}

/**
 * Opens a screen of the SDK, or returns to it if it is already open. Does nothing if the app's
 * navigation isn't ready.
 */
export function navigate(target: SdkScreen): void {
  if (navigationRef.isReady()) {
    const params = { ...target, pop: true };
    navigationRef.dispatch(CommonActions.navigate(ROUTE, params, { pop: true }));
  }
}

/** Returns whether the SDK's screens are open, possibly below another screen of the app. */
export const areScreensOpen = (): boolean =>
  navigationRef.getRootState()?.routes.some(({ name }) => name === ROUTE) ?? false;

const navigateInside = (screen: string, params: object) =>
  navigate({ screen: 'parallel_flow', params: { screen, params, pop: true } });

/** Tells whether a document replaces an earlier submission. */
export interface Resubmission {
  reUpload: boolean;
  /** Task id of the earlier submission; null for a first one. */
  existingTaskId: string | null;
}

export const navigateToDigilocker = (params: Resubmission) =>
  navigateInside('digilocker_initiate', params);

/** Parameters of the screens on which the user submits a document. */
export interface DocumentParams extends Partial<Resubmission> {
  /** Key of the document in the UI configuration. */
  documentTypeString?: string;
  frontDocument?: PickedFile;
  backDocument?: PickedFile;
}

export interface UploadScreenParams extends DocumentParams {
  taskId?: string;
  isExtractionPerformed?: boolean;
  /** Details that the server has read from the pictures. */
  documentDetails?: readonly DetailPair[];
}

export const navigateToUploadScreen = (params: UploadScreenParams) =>
  navigateInside('upload_screen', params);

export interface PreviewScreenParams extends DocumentParams {
  documentSide: DocumentSide;
}

export const navigateToPreviewScreen = (params: PreviewScreenParams) =>
  navigateInside('preview_screen', params);

export interface MainScreenParams {
  /** Whether to fetch the workflow again. */
  reload: boolean;
  /** Opens the dialog for uploading the PAN at once. */
  triggerPanOpenModal?: boolean;
}

export const isLandingInFront = () => navigationRef.getCurrentRoute()?.name === 'main_screen';

/**
 * Returns to the landing screen. With `reload`, that screen fetches its workflow again, even if it
 * is already visible.
 */
export function navigateToMainScreen(params: MainScreenParams): void {
  Bootstrap.toggleReload();
  navigateInside('main_screen', params);
}
