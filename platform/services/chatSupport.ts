import { createOnScreenCheck } from '@device/screen/navigation';
import { get } from '@platform/core/http';
import { navigate } from '@platform/core/navigation';
import { dataOf, type Envelope } from '@platform/core/reply';
import { PlatformRoutes } from '@platform/core/routes';
import { getPlatformState } from '@platform/core/store';
import { baseUrl, chatSupportUrl } from '@platform/core/utils/build';

/** After this time the chat opens without a token. */
const TOKEN_TIMEOUT_MS = 10_000;

async function getChatbotAuthToken(): Promise<string | null> {
  const result = await get<Envelope<{ payload?: { token?: string } }>>({
    url: `${baseUrl()}api/connect/chatbot`,
    timer: TOKEN_TIMEOUT_MS,
  });
  return dataOf(result)?.payload?.token ?? null;
}

/**
 * Opens the help desk's chat. The session id and the token tell the help desk who the player is.
 */
export async function openChatSupport(): Promise<void> {
  const isOnScreen = createOnScreenCheck();
  const token = await getChatbotAuthToken();
  // The player may have opened another screen in the meantime, such as a game.
  if (isOnScreen()) {
    const { sessionId } = getPlatformState().authStore;
    navigate(PlatformRoutes.GUIDE, {
      guideUrl: `${chatSupportUrl()}?qm-session-id=${sessionId}&token=${token}`,
      header: 'Chat Support',
    });
  }
}
