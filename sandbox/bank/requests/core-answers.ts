import { readDeviceStatus, readReleaseChannels } from '@/core/authorisation/status';
import { readCatalogue } from '@/core/bundles/readCatalogue';
import { listOperations, type OperationRow } from '@/core/operations/listOperations';
import { findParameters, findPilots, findVersionedServices } from '@/core/operations/settings';
import type { Listener } from '../../broker/listener';
import type { MenuEntry } from '../../menu/menu';
import { APP_VERSION, bundleNames } from '../../phone/bundles';
import { pictures } from '../../shop/pictures';
import type { SandboxJourney } from '../../templates/describe';
import { templateAnswers } from '../../templates/server';
import type { Bank } from '../bank';
import { pushService, type Telling } from '../messages';
import { type Answer, answer, answerAnyone } from './answer';

/** What a feature's `sandbox.ts` may export. */
export interface FeatureSandbox {
  answers?: Answer[];
  /** What the engagement service does with the customers' messages. */
  listeners?: Listener[];
  /** The feature's entries in the sample menu. */
  menu?: MenuEntry[];
  /** The codes by which messages and banners open the feature's screens. */
  operations?: OperationRow[];
  /** Server parameters that switch the feature on. */
  parameters?: Record<string, unknown>;
  /** Pilots that all sample customers take part in. */
  pilots?: string[];
  /** Its journeys on the template server: see `templates/describe.ts`. */
  journeys?: SandboxJourney[];
  /** What the feature writes to customers: it follows from their state, and each notice has a code of its own. */
  notices?: Telling;
  /** What a sample customer would have on paper or by mail, in Base64 by its name: served at "/@files/<name>". */
  files?: Record<string, (bank: Bank) => Promise<string>>;
}

/** `KOV_PARAMETERS='SAFE_MODE=true&VIEW_NEW_PUSH=false' npm start` shows the other side of a switch. */
const chosenParameters = () => Object.fromEntries(new URLSearchParams(process.env.KOV_PARAMETERS));

/** What the application asks before any feature is opened. */
export const coreAnswers = (features: FeatureSandbox[]): Answer[] => [
  pushService(features.flatMap(({ notices = [] }) => notices)),
  pictures,
  ...templateAnswers(features.flatMap(({ journeys = [] }) => journeys)),
  // Every bundle is on the phone already, and up to date.
  answerAnyone(readCatalogue, () => bundleNames.map((name) => ({ name, version: APP_VERSION, minRequiredVersion: '9.0.0' }))),
  answerAnyone(listOperations, () => ({ operacoes: features.flatMap(({ operations = [] }) => operations) })),
  answerAnyone(findParameters, () => ({
    parametros: Object.assign({}, ...features.map(({ parameters }) => parameters), chosenParameters()),
  })),
  answerAnyone(findPilots, ({ body, bank }) => {
    const { chavePJ, dependenciaOrigem = '', numeroContratoOrigem = '' } = body;
    const customer = chavePJ
      ? Object.values(bank.customers).find(({ users }) => users.some(({ key }) => key === chavePJ))
      : bank.findAccount(dependenciaOrigem, numeroContratoOrigem)?.owner;
    const pilots = [...features.flatMap(({ pilots = [] }) => pilots), ...(customer?.pilots ?? [])];
    return { pilotAppsList: pilots.map((pilot) => (typeof pilot === 'string' ? { nomeAplicativo: pilot } : pilot)) };
  }),
  answerAnyone(findVersionedServices, () => ({
    servicoVersionamento: [{ path: '/servico/ServicoCentralTransferencias/bancos', hash: '1' }],
  })),
  answer(readDeviceStatus, ({ customer }) => ({ ato: { statusAutorizacaoTransacoesFinanceiras: customer.device } })),
  answer(readReleaseChannels, () => ({ indicadorNumeroTelefoneLiberado: 'S', indicadorComputadorLiberado: 'S' })),
];
