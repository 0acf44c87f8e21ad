import { HOSTS, SMS_LINKS_PATH } from '../hosts';

const LOOKS_EVERY = 2000;

/** Opens links that the bank sends by SMS, as if the customer had tapped on them. Returns a function that stops this. */
export function followSmsLinks(fetch: typeof globalThis.fetch, open: (url: string) => void): () => void {
  const timer = setInterval(async () => {
    const links = await fetch(`https://${HOSTS.CENTRALIZADOR_SERVER}${SMS_LINKS_PATH}`)
      .then((reply): Promise<string[]> | [] => (reply.ok ? reply.json() : []))
      .catch(() => []);
    links.forEach(open);
  }, LOOKS_EVERY);
  return () => clearInterval(timer);
}
