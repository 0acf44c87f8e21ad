// Serves the app with the sandbox bank, either from the sources or, with --production, as customers get it.
import { build, createServer, preview } from 'vite';

const production = process.argv.includes('--production');
const port = Number(process.env.PORT || 8080);
// Phone emulators use this address for the computer.
const listen = { host: '127.0.0.1', port, strictPort: true };

try {
  if (production) {
    await build({ logLevel: 'warn' });
    await preview({ preview: listen });
  } else await (await createServer({ server: listen })).listen();
  console.log(`\n  Kov runs at http://localhost:${port}\n`);
} catch (problem) {
  const taken = problem.message.includes('already in use');
  const command = production ? 'npm run preview' : 'npm start';
  console.error(taken ? `Port ${port} is taken. Choose another one: PORT=${port + 1} ${command}` : problem);
  process.exit(1);
}
