import { openAlert } from '../dialogs/overlays';
import { fakeDevice } from '../phone/fakeDevice';
import { canRunCode } from './linkRules';
import { noteLink } from './recentLink';

/** Links with this scheme open the app itself. */
const OWN_SCHEME = 'raratarvine:';
const WEB_URL = /^https?:/;
/** Browsers pass these links to the mail or phone app. */
const CONTACT = /^(mailto|tel):/;
const PACKAGE_OF_SCHEME: Record<string, string> = { whatsapp: 'com.whatsapp' };

export async function canOpenLink(url: string): Promise<boolean> {
  const scheme = url.split(':')[0] ?? '';
  return (
    WEB_URL.test(url) || fakeDevice.installedApps.includes(PACKAGE_OF_SCHEME[scheme] ?? scheme)
  );
}

/** Opens a URL outside the app. Rejects if nothing can open it, or if it could run code. */
export async function openLink(url: string): Promise<void> {
  if (url.startsWith(OWN_SCHEME)) {
    window.dispatchEvent(new CustomEvent('applink', { detail: url }));
    return;
  }
  const resolved = new URL(url, window.location.href);
  if (canRunCode(resolved.href)) {
    throw new Error(`Not a link: ${url}`);
  }
  if (!WEB_URL.test(resolved.href) && !CONTACT.test(resolved.href)) {
    if (!(await canOpenLink(url))) {
      throw new Error(`No app can open ${url}`);
    }
    showLinkText(resolved);
    return;
  }
  window.open(resolved, '_blank', 'noopener');
}

/** Shows the text that the other app would get, because a browser can't open that app. */
function showLinkText({ protocol, searchParams }: URL): void {
  openAlert({
    title: protocol.slice(0, -1),
    message: searchParams.get('text') ?? '',
    buttons: [{ text: 'Close' }],
    onDismiss: () => {},
  });
}

/**
 * Returns the link with which the page was opened: the parameter `?link=`, or the page's own URL if it
 * has a path, such as `/missions`. Then resets the URL, so that a reload doesn't open the link again.
 */
export async function getFirstLink(): Promise<string | null> {
  const { href, pathname, search } = window.location;
  const link = new URLSearchParams(search).get('link') ?? (pathname === '/' ? null : href);
  if (link) {
    window.history.replaceState(window.history.state, '', '/');
  }
  return link;
}

/**
 * Calls the listener with each link that arrives while the app runs, until the returned function is
 * called. To send a link from the console, run
 * `window.dispatchEvent(new CustomEvent('applink', { detail: url }))`.
 */
export function onLink(listener: (url: string) => void): () => void {
  const handleEvent = (event: Event) => {
    if (event instanceof CustomEvent) {
      noteLink();
      listener(String(event.detail));
    }
  };
  window.addEventListener('applink', handleEvent);
  return () => window.removeEventListener('applink', handleEvent);
}

/** Passes a link from inside the app to the `onLink` listeners, as if the system had delivered it. */
export function emitLink(url: string): void {
  window.dispatchEvent(new CustomEvent('applink', { detail: url }));
}
