import { createOnScreenCheck } from '@device/screen/navigation';
import { get } from '@platform/core/http';
import { navigate } from '@platform/core/navigation';
import { dataOf, type Envelope } from '@platform/core/reply';
import { PlatformRoutes } from '@platform/core/routes';
import { getPlatformState } from '@platform/core/store';
import { baseUrl, chatSupportUrl } from '@platform/core/utils/build';

/** Milliseconds after which the chat opens without knowing who asks. */
const PATIENCE = 10_000;

async function getChatbotAuthToken(): Promise<string | null> {
  const result = await get<Envelope<{ payload?: { token?: string } }>>({
    url: `${baseUrl()}api/connect/chatbot`,
    timer: PATIENCE,
  });
  return dataOf(result)?.payload?.token ?? null;
}

/** The help desk's chat, which knows the player by his session. */
export async function openChatSupport(): Promise<void> {
  const isThere = createOnScreenCheck();
  const token = await getChatbotAuthToken();
  // Whoever has gone on meanwhile, into a game perhaps, is left in peace.
  if (isThere()) {
    const { sessionId } = getPlatformState().authStore;
    navigate(PlatformRoutes.GUIDE, {
      guideUrl: `${chatSupportUrl()}?qm-session-id=${sessionId}&token=${token}`,
      header: 'Chat Support',
    });
  }
}
