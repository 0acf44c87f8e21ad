/** The addresses of the bank's servers. The native app passes them under these names. */
export const HOSTS = {
  DRAXEL_SERVER: 'api.kovara.test',
  CENTRALIZADOR_SERVER: 'servicos.kovara.test',
  OSTREL_SERVER: 'telas.kovara.test',
  AAI_SERVER: 'exterior.kovara.test',
};

/** The bank's web pages that open shared links and journeys in the app. */
export const LINK_HOST = 'links.kovara.test';
export const LINK_PAGE = `https://${LINK_HOST}/#/`;

/** The sandbox also plays other banks, where customers authorise something. */
export const INSTITUTION_PAGES = 'https://instituicao.test/';

/** When the app runs in a browser, "https://api.kovara.test/a" is served at "/@bank/api.kovara.test/a". */
export const BANK_PATH = '/@bank/';

/** In a browser, all tabs send the same cookie. So each request names its tab in this header. */
export const TAB_HEADER = 'X-KOV-TAB';

/** The address of the engagement service's broker, and its path when the app runs in a browser. */
export const BROKER_URL = 'wss://conversa.kovara.test/mqtt';
export const BROKER_PATH = '/@broker';

/** The path of the sample customers' documents when the app runs in a browser. */
export const FILES_PATH = '/@files/';

/** The simulated phone gets push messages here. */
export const MESSAGES_PATH = '/servico/mensagens-enviadas';

/** The simulated phone gets links sent by SMS here. */
export const SMS_LINKS_PATH = '/servico/links-por-sms';

/** The simulated phone's wallet registers cards here. */
export const WALLET_PATH = '/servico/carteira-do-telefone';

/** The simulated phone's finance manager stores here on which day the customer's month begins. */
export const FINANCES_PATH = '/servico/gerenciador-financeiro';

/** The simulated phone's native screens release the phone here. */
export const RELEASE_PATH = '/servico/liberacao-do-telefone';

/** The operation that opens the orders which wait for a signature. */
export const PENDENCIES = 'pendencias';

/** The gateway expects this Host header. A browser doesn't let a page set it. */
export const hostHeader = (host: string) => (host === HOSTS.DRAXEL_SERVER ? 'Draxel' : host);
