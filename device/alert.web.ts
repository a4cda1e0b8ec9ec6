export type { AlertButton, AlertContent } from './overlays';
export { openAlert as showAlert } from './overlays';
