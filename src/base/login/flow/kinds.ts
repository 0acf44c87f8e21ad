import {
  AccountManagerPersistenceAS as accounts,
  type ClientRecord,
  type LoginAAI,
  type LoginNC,
  type LoginPF,
  type PilotInput,
} from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import { StringUtil } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import {
  enterMigratedAccount,
  type LoginExtras,
  type LoginMessage,
  loginAAI,
  loginNC,
  loginPF,
  type MigratedClient,
  type Proof,
} from '../operations';
import { channelByCpf, inChannel } from './card-holder';
import type { Credentials } from './credentials';
import { getPilotAppsList } from './pilots';

/** Where a password is typed, as the report of a failure names it. */
const origins = {
  loginScreen: ' - loginScreen',
  newAccount: ', primeiro acesso - newAccount',
  biometryPrompt: ' - LoginBiometryAutorizationModal',
};
type Origin = keyof typeof origins;

/** What differs between the customers who are in with one password. A company's user then chooses an account: `company.ts`. */
export interface Kind<Mode, Login> {
  send(who: Extract<Credentials, { mode: Mode }>, proof: Proof): Promise<{ login: Login & LoginExtras }>;
  /** The answer may offer another account in place of the one that logged in. */
  chooseAccount?(answer: {
    login: Login & LoginExtras;
    clienteMigrado?: MigratedClient;
  }): Promise<{ login: Login & LoginExtras }>;
  findPilots(answer: { login: Login & LoginExtras } & LoginMessage, origin: Origin): Promise<PilotInput[] | undefined>;
  store(login: Login): Promise<ClientRecord>;
}

const PF: Kind<'PF', LoginPF> = {
  send: (account, proof) => loginPF({ ...inChannel(account), ...proof }),
  async chooseAccount(answer) {
    const { clienteMigrado: migrated } = answer;
    return migrated && (await wantsMigratedAccount(migrated)) ? enterMigratedAccount(migrated) : answer;
  },
  findPilots: ({ login: { agencia, conta, titularidade } }) => {
    const query = { dependenciaOrigem: agencia, numeroContratoOrigem: conta, titularidade };
    return getPilotAppsList({ mode: 'PF', agencia, conta, titularidade }, query);
  },
  store: accounts.insertOrUpdateClient,
};

const numberOf = StringUtil.adjustBranchOrAccountDigitVerifier;

const wantsMigratedAccount = ({ agencia, conta }: MigratedClient) =>
  ask({
    title: 'Sua conta mudou',
    text: `Agora ela é a conta ${numberOf(conta)} da agência ${numberOf(agencia)}. Quer entrar por ela?`,
    yes: 'Usar conta nova',
    no: 'AGORA NÃO',
  });

const NC: Kind<'NC', LoginNC> = {
  async send({ cpf, loginType }, proof) {
    const answer = await loginNC({ cpf, titularidade: '1', loginType, ...channelByCpf(), ...proof });
    return { ...answer, login: { ...answer.login, cpf } };
  },
  async findPilots({ login, ...message }, origin) {
    if (!FeatureFlag.isFeatureEnabled('NC_PILOT_RULES')) return undefined;
    const query = {
      dependenciaOrigem: login.agencia,
      numeroContratoOrigem: login.conta,
      titularidade: 1,
      indicadorNaoCorrentista: true,
    };
    try {
      return await getPilotAppsList({ mode: 'NC', cpf: login.cpf }, query);
    } catch (error) {
      reportMissingPilots(error, message, origin);
      throw error;
    }
  },
  store: accounts.insertOrUpdateClientNC,
};

function reportMissingPilots(error: unknown, { textoMensagem, mensagemSucesso }: LoginMessage, origin: Origin) {
  const cliente = { textoMensagemLogin: textoMensagem, mensagemSucessoLogin: mensagemSucesso };
  const msgError = `Erro ao tentar recuperar a lista de regra de piloto do Nao Correntista${origins[origin]}: ${error}`;
  AnalyticsCentral.getInstance().sendPiwikEvent('Login NC', 'Erro LoginScreen', JSON.stringify({ msgError, cliente }));
}

const AAI: Kind<'AAI', LoginAAI> = {
  send: ({ chave }, proof) =>
    loginAAI({
      chave,
      titularidade: '1',
      mensagemInternacionalizada: true,
      mensagemSucesso: true,
      textoMensagem: true,
      ...proof,
    }),
  findPilots: async () => undefined,
  store: accounts.insertOrUpdateClientAAI,
};

export const kinds = { PF, NC, AAI };
