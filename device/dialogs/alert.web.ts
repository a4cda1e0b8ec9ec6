export { openAlert as showAlert } from './overlays';
