import type { Hono } from 'hono';

const PHONE_PAGE = `<!DOCTYPE html>
<html lang="en">
<meta charset="utf-8"><title>Rara Tarvine on a phone</title>
<style>
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #0b0418; }
  iframe { border: 0; border-radius: 24px; box-shadow: 0 0 0 8px #24143c; }
</style>
<iframe title="Rara Tarvine" src="/" width="412" height="915"></iframe>
<script>
  const [width, height] = (new URLSearchParams(location.search).get('size') ?? '412x915').split('x');
  const frame = document.querySelector('iframe');
  frame.width = width;
  frame.height = height;
  frame.src = '/' + location.hash.slice(1);
</script>
</html>`;

/** The app measures its window, so it needs a frame of a phone's size rather than a styled box. */
export function phoneRoute(app: Hono): void {
  app.get('/phone', (context) => context.html(PHONE_PAGE));
}
