import { navigationRef } from '@device/screen/navigation';
import { CommonActions } from '@react-navigation/native';
import { Bootstrap } from './Bootstrap';
import type { DetailPair, PickedFile } from './types';
import type { DocumentSide } from './vocabulary';

/** The kit's one screen among those of the app. */
const ROUTE = 'compliance_sdk';

/** A screen of the kit, and what it is opened with: another screen when it holds a stack. */
export interface SdkScreen {
  screen: string;
  params?: object;
  /** Covers only a part of the app's own screen. */
  isSheet?: boolean;
}

/** Back to the screen where it is open already. Without a container on the screen, nothing happens. */
export function navigate(target: SdkScreen): void {
  if (navigationRef.isReady()) {
    const params = { ...target, pop: true };
    navigationRef.dispatch(CommonActions.navigate(ROUTE, params, { pop: true }));
  }
}

const navigateInside = (screen: string, params: object) =>
  navigate({ screen: 'parallel_flow', params: { screen, params, pop: true } });

/** What replaces an earlier submission. */
export interface Resubmission {
  reUpload: boolean;
  /** Task of the earlier submission; null for a first one. */
  existingTaskId: string | null;
}

/** To the government's document service. */
export const navigateToDigilocker = (params: Resubmission) =>
  navigateInside('digilocker_initiate', params);

/** What is known of a document while the user supplies it. */
export interface DocumentParams extends Partial<Resubmission> {
  /** Key of its block in the UI configuration. */
  documentTypeString?: string;
  frontDocument?: PickedFile;
  backDocument?: PickedFile;
}

export interface UploadScreenParams extends DocumentParams {
  taskId?: string;
  isExtractionPerformed?: boolean;
  /** What was read from the pictures. */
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
  /** Whether the PAN is asked for at once. */
  triggerPanOpenModal?: boolean;
}

export const isLandingInFront = () => navigationRef.getCurrentRoute()?.name === 'main_screen';

/** Back to the landing screen, which fetches its workflow again even when it is already shown. */
export function navigateToMainScreen(params: MainScreenParams): void {
  Bootstrap.toggleReload();
  navigateInside('main_screen', params);
}
