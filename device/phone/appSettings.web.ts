import { showToast } from '../dialogs/toast';

/** Shows a toast, because a page can't open the browser's settings. */
export async function openAppSettings(): Promise<void> {
  showToast('A phone opens its settings here');
}
