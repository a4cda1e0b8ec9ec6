/*
 * Serves simple stand-alone pages for the website addresses that the app opens, and the fonts they
 * use. The keys of `TITLES` become the route pattern, so a new entry there is enough to add a
 * page. All pages share one template and differ only in their title.
 */
import { readFile } from 'node:fs/promises';
import type { Context, Hono } from 'hono';
import { html } from 'hono/html';

/** Titles of the website's pages that the app opens, by path. */
const TITLES: Record<string, string> = {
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

const FONTS = { 400: 'Regular', 600: 'SemiBold' };
const fontRules = Object.entries(FONTS).map(
  ([weight, name]) =>
    `@font-face { font-family: Poppins; font-weight: ${weight}; src: url(/fonts/${name}.ttf); }`,
);
/**
 * The `html` template escapes what is inserted, and a style element doesn't decode it, so this
 * text must stay free of quotes, ampersands and angle brackets.
 */
const STYLE = `${fontRules.join('\n')}
  body { margin: 24px; font: 14px/1.5 Poppins, sans-serif; color: #ffffffb3; background: #170c29; }
  h1 { margin: 0 0 8px; font-size: 20px; font-weight: 600; line-height: 1.3; color: #fff; }`;

function page(context: Context, title: string) {
  return context.html(html`<!DOCTYPE html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <style>
        ${STYLE}
      </style>
      <h1>${title}</h1>
      <p>This page belongs to the web site, not to the app.</p>
    </html>`);
}

export function webPages(app: Hono): void {
  // Joined with `|`, the paths restrict `:page` to known ones: `/faq` and `/free/faq` match, other
  // names don't.
  const names = Object.keys(TITLES).join('|');
  const show = (context: Context) => page(context, TITLES[context.req.param('page') ?? ''] ?? '');
  for (const path of [`/:page{${names}}`, `/:site{app|free}/:page{${names}}`]) {
    app.get(path, show);
    // Hono by default treats a path with a final slash as a different one.
    app.get(`${path}/`, show);
  }
  app.get('/download/:placement', (context) => page(context, 'Download Rara Tarvine'));
  app.get('/raratarvine_haptik.html', (context) => page(context, 'Chat support'));
  for (const font of Object.values(FONTS)) {
    app.get(`/fonts/${font}.ttf`, async (context) => {
      // The path is relative, so the server must be started in the project's root folder.
      const file = await readFile(`app/assets/fonts/Poppins-${font}.ttf`);
      return context.body(new Uint8Array(file), 200, { 'Content-Type': 'font/ttf' });
    });
  }
}
