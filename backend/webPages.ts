import type { Context, Hono } from 'hono';
import { html } from 'hono/html';

/** Pages of the product's web site that the app opens inside itself or in the browser. */
const titles: Record<string, string> = {
  'terms-and-conditions': 'Terms & Conditions',
  'terms-condition': 'Terms & Conditions',
  'privacy-policy': 'Privacy Policy',
  'fair-play-policy': 'Fair Play Policy',
  'tds-policy': 'TDS Policy',
  'responsible-gaming': 'Responsible Gaming',
  'rng-certificate': 'RNG Certificate',
  'gst-policy': 'GST',
  faqs: 'FAQs',
  faq: 'FAQs',
  offers: 'Offers',
  download: 'Download Rara Tarvine',
};

function page(context: Context, title: string, text: string) {
  return context.html(html`<!DOCTYPE html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <body style="font: 16px/1.5 sans-serif; margin: 24px; color: #2d0e50">
        <h1>${title}</h1>
        <p>${text}</p>
      </body>
    </html>`);
}

export function webPages(app: Hono): void {
  const names = Object.keys(titles).join('|');
  const show = (context: Context) => {
    const title = titles[context.req.param('page') ?? ''] ?? '';
    return page(context, title, `This page stands in for "${title}" of the web site.`);
  };
  for (const path of [`/:page{${names}}`, `/:site{app|free}/:page{${names}}`]) {
    app.get(path, show);
    app.get(`${path}/`, show);
  }
  app.get('/download/:placement', (context) => page(context, 'Download Rara Tarvine', ''));
  app.get('/raratarvine_haptik.html', (context) => {
    const { token = 'none' } = context.req.query();
    const isSignedIn = Boolean(context.req.query('qm-session-id'));
    return page(
      context,
      'Chat support',
      `Token: ${token}. ${isSignedIn ? 'Signed in.' : 'Not signed in.'}`,
    );
  });
}
