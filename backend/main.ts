/*
 * Starts the backend with settings from environment variables. `offerUpdates` runs before the
 * server starts, and the start ends either in printed hints for signing in or in an error that
 * stops the process.
 */
import { SAMPLE_ACCOUNT_NUMBER } from './sampleAccount';
import { startBackend } from './server';
import { offerUpdates } from './updates/updateFile';

const port = Number(process.env.PORT ?? 8080);
const { HOST: host, WEB: web = 'dist/web', BUNDLER: bundler } = process.env;
// The bundler always serves the newest code, so updates are only offered for a built app.
if (!bundler) {
  offerUpdates();
}
startBackend({ port, host, web, bundler }).then(
  ({ url }) => {
    console.log(`Rara Tarvine: ${url}   (at a phone's size: ${url}/phone)`);
    console.log('Sign in with any ten-digit number; the code appears here.');
    console.log(
      `New numbers get an account without past games; ${SAMPLE_ACCOUNT_NUMBER} has months of history.`,
    );
    console.log(`Commands for developers and tests: ${url}/control`);
  },
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE' ? `Port ${port} is taken; set PORT to another one.` : error,
    );
    // The nonzero code tells a calling script that the start failed.
    process.exit(1);
  },
);
