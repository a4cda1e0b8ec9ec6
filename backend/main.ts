import { startBackend } from './server';

const port = Number(process.env.PORT ?? 8080);
const { HOST: host, WEB: web = 'dist/web', BUNDLER: bundler } = process.env;
startBackend({ port, host, web, bundler }).then(
  ({ url }) => {
    console.log(`Rara Tarvine: ${url}   (in a phone's size: ${url}/phone)`);
    console.log('Sign in with any ten-digit number; the code appears here.');
    console.log(`States that are hard to reach by hand: ${url}/control`);
  },
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE' ? `Port ${port} is taken; set PORT to another one.` : error,
    );
    process.exit(1);
  },
);
