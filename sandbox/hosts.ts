/** The servers of the bank, as the phone's shell names them to the application. */
export const HOSTS = {
  DRAXEL_SERVER: 'api.kovara.test',
  CENTRALIZADOR_SERVER: 'servicos.kovara.test',
  OSTREL_SERVER: 'telas.kovara.test',
  AAI_SERVER: 'exterior.kovara.test',
};

/** The bank's page that takes a shared link into the application. */
export const LINK_PAGE = 'https://links.kovara.test/#/';

/** The sandbox bank also plays the other institutions, to which a customer is sent to authorise something. */
export const INSTITUTION_PAGES = 'https://instituicao.test/';

/** "https://api.kovara.test/a" is served at "/@bank/api.kovara.test/a" beside the browser build. */
export const BANK_PATH = '/@bank/';

/** The engagement service's broker, and where it listens beside the browser build. */
export const BROKER_URL = 'wss://conversa.kovara.test/mqtt';
export const BROKER_PATH = '/@broker';

/** Where the sample customers' papers lie beside the browser build. */
export const FILES_PATH = '/@files/';

/** Where the stand-in for the phone fetches what the bank has written to its customers. */
export const MESSAGES_PATH = '/servico/mensagens-enviadas';

/** Where it fetches the links that came by SMS. */
export const SMS_LINKS_PATH = '/servico/links-por-sms';

/** Where the stand-in for the phone's wallet registers a card. */
export const WALLET_PATH = '/servico/carteira-do-telefone';

/** The gateway knows its callers by this header, which no browser lets a page set. */
export const hostHeader = (host: string) => (host === HOSTS.DRAXEL_SERVER ? 'Draxel' : host);
