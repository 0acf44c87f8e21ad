/*
 * Holds, for the modes PF, NC and AAI, the steps of a login that differ between them: sending the
 * password, moving to a migrated account, finding the pilots and storing the client. The password
 * goes out with the proof in `send`, and `chooseAccount` may replace that answer with the one of a
 * second login. Finding pilots and storing both work on the login data that came back, not on what
 * was typed. A step that fails rejects, so the caller has to deal with it.
 */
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
import { withCheckDigit } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import {
  type LoginExtras,
  type LoginMessage,
  loginAAI,
  loginNC,
  loginPF,
  type MigratedClient,
  type PersonalAccount,
  type Proof,
} from '../operations';
import { channelByCpf, inChannel } from './card-holder';
import { type Credentials, withoutHyphen } from './credentials';
import { getLoginParameters } from './phone-side';
import { getPilotAppsList } from './pilots';

/** Where the password was typed, for error reports. */
const origins = {
  loginScreen: ' - loginScreen',
  newAccount: ', primeiro acesso - newAccount',
  biometryPrompt: ' - LoginBiometryAutorizationModal',
};
/**
 * Taken from the keys above, so a new place needs its text there before it can be passed as an
 * origin.
 */
type Origin = keyof typeof origins;

/** The differences between the kinds of customers that log in with a single password. For companies see `company.ts`. */
export interface Kind<Mode, Login> {
  send(who: Extract<Credentials, { mode: Mode }>, proof: Proof): Promise<{ login: Login & LoginExtras }>;
  /** The answer may offer a different account than the one that was used. Logging in to that one takes the same password. */
  chooseAccount?(
    answer: { login: Login & LoginExtras; clienteMigrado?: MigratedClient },
    senha: string,
  ): Promise<{ login: Login & LoginExtras }>;
  /**
   * Undefined means that no list was asked for. A failed request rejects instead, so the two cases
   * stay apart.
   */
  findPilots(answer: { login: Login & LoginExtras } & LoginMessage, origin: Origin): Promise<PilotInput[] | undefined>;
  store(login: Login): Promise<ClientRecord>;
}

/**
 * Serves the first login and the one to a migrated account. The proof is spread last, so its
 * fields win over others of the same name.
 */
const enterAccount = ({ agencia, conta, titularidade }: PersonalAccount, proof: Proof) =>
  loginPF({ ...inChannel({ agencia, conta, titularidade }), ...proof });

const PF: Kind<'PF', LoginPF> = {
  send: enterAccount,
  async chooseAccount(answer, senha) {
    const { clienteMigrado: migrated } = answer;
    // Without a migrated account, or if the customer declines, the first answer stands and no
    // second login is sent.
    if (!migrated || !(await wantsMigratedAccount(migrated))) return answer;
    const { titularidade } = migrated;
    const account = { agencia: withoutHyphen(migrated.agencia), conta: withoutHyphen(migrated.conta), titularidade };
    // The login parameters are fetched again for the new account, because those of the first
    // request were made for another one. Only the password is reused.
    return enterAccount(account, { ...(await getLoginParameters(account)), senha });
  },
  // Reads the account from the answer. After a move to the migrated account, the pilots are
  // therefore those of the new one.
  findPilots: ({ login: { agencia, conta, titularidade } }) => {
    const query = { dependenciaOrigem: agencia, numeroContratoOrigem: conta, titularidade };
    return getPilotAppsList({ mode: 'PF', agencia, conta, titularidade }, query);
  },
  store: accounts.insertOrUpdateClient,
};

const wantsMigratedAccount = ({ agencia, conta }: MigratedClient) =>
  ask({
    title: 'Sua conta mudou',
    text: `Agora ela é a conta ${withCheckDigit(conta)} da agência ${withCheckDigit(agencia)}. Quer entrar por ela?`,
    yes: 'Usar conta nova',
    no: 'AGORA NÃO',
  });

const NC: Kind<'NC', LoginNC> = {
  async send({ cpf, loginType }, proof) {
    const answer = await loginNC({ cpf, titularidade: '1', loginType, ...channelByCpf(), ...proof });
    // The CPF that was used for the login is added to the answer, because `findPilots` below reads
    // `login.cpf`.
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
      // The `await` is needed: without it, a rejected request would leave the `try` block
      // unnoticed and nothing would be reported.
      return await getPilotAppsList({ mode: 'NC', cpf: login.cpf }, query);
    } catch (error) {
      reportMissingPilots(error, message, origin);
      // Reporting doesn't settle the failure. The caller still has to see it.
      throw error;
    }
  },
  store: accounts.insertOrUpdateClientNC,
};

/**
 * The text ends with the origin and the error. For `loginScreen` that gives "Nao Correntista -
 * loginScreen: " followed by the error.
 */
function reportMissingPilots(error: unknown, { textoMensagem, mensagemSucesso }: LoginMessage, origin: Origin) {
  const cliente = { textoMensagemLogin: textoMensagem, mensagemSucessoLogin: mensagemSucesso };
  const msgError = `Erro ao tentar recuperar a lista de regra de piloto do Nao Correntista${origins[origin]}: ${error}`;
  AnalyticsCentral.getInstance().sendPiwikEvent('Login NC', 'Erro LoginScreen', JSON.stringify({ msgError, cliente }));
}

const AAI: Kind<'AAI', LoginAAI> = {
  send({ chave }, proof) {
    // `as const` keeps each flag as the literal `true`; otherwise its type would widen to boolean.
    const messages = { mensagemInternacionalizada: true, mensagemSucesso: true, textoMensagem: true } as const;
    return loginAAI({ chave, titularidade: '1', ...messages, ...proof });
  },
  findPilots: async () => undefined,
  store: accounts.insertOrUpdateClientAAI,
};

export const kinds = { PF, NC, AAI };
