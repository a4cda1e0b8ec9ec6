import { SAMPLE_ACCOUNT_NUMBER } from './sampleAccount';
import { startBackend } from './server';
import { offerUpdates } from './updates/updateFile';

const port = Number(process.env.PORT ?? 8080);
const { HOST: host, WEB: web = 'dist/web', BUNDLER: bundler } = process.env;
// The bundler's page is always the newest.
if (!bundler) {
  offerUpdates();
}
startBackend({ port, host, web, bundler }).then(
  ({ url }) => {
    console.log(`Rara Tarvine: ${url}   (in a phone's size: ${url}/phone)`);
    console.log('Sign in with any ten-digit number; the code appears here.');
    console.log(`Whoever does is new; ${SAMPLE_ACCOUNT_NUMBER} has played for months.`);
    console.log(`States that are hard to reach by hand: ${url}/control`);
  },
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE' ? `Port ${port} is taken; set PORT to another one.` : error,
    );
    process.exit(1);
  },
);
