import { showToast } from '../dialogs/toast';

/** A browser has no page for it that a site could open. */
export async function openAppSettings(): Promise<void> {
  showToast('A phone opens its settings here');
}
