import { HOSTS, SMS_LINKS_PATH } from '../hosts';

const LOOKS_EVERY = 2000;

/** Opens the links that the bank sends by SMS, as the customer would. Gives the function that stops it. */
export function followSmsLinks(fetch: typeof globalThis.fetch, open: (url: string) => void): () => void {
  const timer = setInterval(async () => {
    const links = await fetch(`https://${HOSTS.CENTRALIZADOR_SERVER}${SMS_LINKS_PATH}`)
      .then((reply): Promise<string[]> | [] => (reply.ok ? reply.json() : []))
      .catch(() => []);
    links.forEach(open);
  }, LOOKS_EVERY);
  return () => clearInterval(timer);
}
