import type { Hono } from 'hono';

const PHONE_PAGE = `<!DOCTYPE html>
<html lang="en">
<meta charset="utf-8"><title>Rara Tarvine on a phone</title>
<style>
  body { margin: 0; overflow: hidden; background: #0b0418; }
  iframe { position: fixed; top: 50%; left: 50%; translate: -50% -50%; border: 0; border-radius: 24px;
    box-shadow: 0 0 0 8px #24143c; }
</style>
<iframe title="Rara Tarvine" src="/"></iframe>
<script>
  const [width, height] = (new URLSearchParams(location.search).get('size') ?? '412x915').split('x');
  const frame = document.querySelector('iframe');
  frame.width = width;
  frame.height = height;
  frame.src = '/' + location.hash.slice(1);
  // Shrinks the phone if the browser window is too small for it.
  const fit = () => {
    const room = { width: innerWidth - 32, height: innerHeight - 32 };
    frame.style.scale = Math.min(1, room.width / width, room.height / height);
  };
  addEventListener('resize', fit);
  fit();
</script>
</html>`;

/**
 * Serves a page that shows the app at a phone's size, for browsers on a computer. The app measures
 * its window, so it has to run in an iframe of that size.
 */
export function phoneRoute(app: Hono): void {
  app.get('/phone', (context) => context.html(PHONE_PAGE));
}
