import { openAlert } from '../dialogs/overlays';
import { fakeDevice } from '../phone/fakeDevice';
import { runsCode } from './linkRules';

/** The phone hands these links back to the app. */
const OWN_SCHEME = 'raratarvine:';
const WEB_ADDRESS = /^https?:/;
/** Any browser hands these on. */
const CONTACT = /^(mailto|tel):/;
const PACKAGE_OF_SCHEME: Record<string, string> = { whatsapp: 'com.whatsapp' };

export async function canOpenLink(address: string): Promise<boolean> {
  const scheme = address.split(':')[0] ?? '';
  return (
    WEB_ADDRESS.test(address) ||
    fakeDevice.installedApps.includes(PACKAGE_OF_SCHEME[scheme] ?? scheme)
  );
}

/** Opens an address outside the app; fails when nothing there takes it. */
export async function openLink(address: string): Promise<void> {
  if (address.startsWith(OWN_SCHEME)) {
    window.dispatchEvent(new CustomEvent('applink', { detail: address }));
    return;
  }
  const resolved = new URL(address, window.location.href);
  if (runsCode(resolved.href)) {
    throw new Error(`Not a link: ${address}`);
  }
  if (!WEB_ADDRESS.test(resolved.href) && !CONTACT.test(resolved.href)) {
    if (!(await canOpenLink(address))) {
      throw new Error(`Nothing opens ${address}`);
    }
    showInApp(resolved);
    return;
  }
  window.open(resolved, '_blank', 'noopener');
}

/** No other app is there to take the link, so the player sees what it would get. */
function showInApp({ protocol, searchParams }: URL): void {
  openAlert({
    title: protocol.slice(0, -1),
    message: searchParams.get('text') ?? '',
    buttons: [{ text: 'Close' }],
    onDismiss: () => {},
  });
}

/**
 * The page's own address is a link like the phone's: `/missions`, or any other in `?link=`. It is
 * taken once, so that a reload stays where the player is.
 */
export async function getFirstLink(): Promise<string | null> {
  const { href, pathname, search } = window.location;
  const link = new URLSearchParams(search).get('link') ?? (pathname === '/' ? null : href);
  if (link) {
    window.history.replaceState(window.history.state, '', '/');
  }
  return link;
}

/** `window.dispatchEvent(new CustomEvent('applink', { detail: address }))` brings one. */
export function onLink(listener: (address: string) => void): () => void {
  const pass = (event: Event) => {
    if (event instanceof CustomEvent) {
      listener(String(event.detail));
    }
  };
  window.addEventListener('applink', pass);
  return () => window.removeEventListener('applink', pass);
}

/** Brings a link from inside the app, as if the system had passed it on. */
export function emitLink(address: string): void {
  window.dispatchEvent(new CustomEvent('applink', { detail: address }));
}
