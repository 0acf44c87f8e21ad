import { findParameters, findPilots, findVersionedServices } from '@/base/login/operations';
import { readDeviceStatus, readReleaseChannels } from '@/core/authorisation/status';
import { readCatalogue } from '@/core/bundles/readCatalogue';
import { listOperations, type OperationRow } from '@/core/operations/listOperations';
import type { Listener } from '../../broker/listener';
import { type MenuEntry, operationsOf } from '../../menu/menu';
import { bundles } from '../../phone/bundles';
import { APP_VERSION } from '../../phone/native-shell';
import { pictures } from '../../shop/pictures';
import type { SandboxJourney } from '../../templates/describe';
import { templateAnswers } from '../../templates/server';
import type { Bank } from '../bank';
import { pushService, type Telling } from '../messages';
import { type Answer, answer, answerAnyone } from './answer';
import { refuse } from './refuse';

/** Everything that a feature's `sandbox.ts` can export. */
export interface FeatureSandbox {
  answers?: Answer[];
  /** Reactions of the engagement service to messages from customers. */
  listeners?: Listener[];
  /** Entries in the sample menu. */
  menu?: MenuEntry[];
  /** Operation codes, with which messages and banners open the feature's screens. */
  operations?: OperationRow[];
  /** Server parameters that the feature needs. */
  parameters?: Record<string, unknown>;
  /** Pilots that all sample customers are in. */
  pilots?: string[];
  /** Journeys on the template server. See `templates/describe.ts`. */
  journeys?: SandboxJourney[];
  /** Messages to customers, derived from the current state. Each needs its own `code`. */
  notices?: Telling;
  /** Documents that a sample customer would have on paper or by e-mail, in Base64 by file name. Served at "/@files/<name>". */
  files?: Record<string, (bank: Bank) => Promise<string>>;
}

/** To try the app with other parameters: `KOV_PARAMETERS='SAFE_MODE=true&VIEW_NEW_PUSH=false' npm start`. */
const chosenParameters = () => Object.fromEntries(new URLSearchParams(process.env.KOV_PARAMETERS));

type Exported<Member> = Member extends (infer Item)[] ? Item : Member;

/** Collects what all features export under one name. */
export type EveryExport = <Name extends keyof FeatureSandbox>(
  name: Name,
) => Promise<Exported<NonNullable<FeatureSandbox[Name]>>[]>;

const everyOperation = async (everyExport: EveryExport) => [
  ...(await everyExport('operations')),
  ...operationsOf(await everyExport('menu')),
];

/** Requests that the app makes before any feature is opened. */
export const coreAnswers = (everyExport: EveryExport): Answer[] => [
  pushService(
    () => everyExport('notices'),
    () => everyOperation(everyExport),
  ),
  pictures,
  ...templateAnswers(() => everyExport('journeys')),
  // All bundles are already installed and up to date.
  answerAnyone(readCatalogue, () =>
    [...bundles.keys()].map((name) => ({ name, version: APP_VERSION, minRequiredVersion: '9.0.0' })),
  ),
  answerAnyone(listOperations, async () => ({ operacoes: await everyOperation(everyExport) })),
  answerAnyone(findParameters, async () => ({
    parametros: Object.assign({}, ...(await everyExport('parameters')), chosenParameters()),
  })),
  answerAnyone(findPilots, async ({ body, bank }) => {
    const { chavePJ, dependenciaOrigem = '', numeroContratoOrigem = '' } = body;
    if ((dependenciaOrigem + numeroContratoOrigem).includes('-')) throw refuse(422, 'Conta inválida');
    const customer = chavePJ
      ? Object.values(bank.customers).find(({ users }) => users.some(({ key }) => key === chavePJ))
      : bank.findAccount({ branch: dependenciaOrigem, number: numeroContratoOrigem })?.owner;
    const pilots = [...(await everyExport('pilots')), ...(customer?.pilots ?? [])];
    return { pilotAppsList: pilots.map((pilot) => (typeof pilot === 'string' ? { nomeAplicativo: pilot } : pilot)) };
  }),
  answerAnyone(findVersionedServices, () => ({
    servicoVersionamento: [{ path: '/servico/ServicoCentralTransferencias/bancos', hash: '1' }],
  })),
  answer(readDeviceStatus, ({ customer }) => ({ ato: { statusAutorizacaoTransacoesFinanceiras: customer.device } })),
  answer(readReleaseChannels, () => ({ indicadorNumeroTelefoneLiberado: 'S', indicadorComputadorLiberado: 'S' })),
];
