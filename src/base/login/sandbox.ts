import {
  type Account,
  ANY,
  type Answer,
  answerAnyone,
  type Bank,
  type Customer,
  checkNewPassword,
  checkPassword,
  greetedAs,
  hasAccount,
  isCampaigning,
  loginRecords,
  type Password,
  partyOf,
  reais,
  refuse,
  type Session,
  type User,
  usersOf,
} from '@/sandbox';
import {
  CARD_CHANNELS,
  changePasswordPj,
  createCredential,
  endSession,
  executeGetUserData,
  findHolders,
  findSafeModeHolders,
  type LoginExtras,
  loginAAI,
  loginNC,
  loginPF,
  loginPJ,
  loginSafeMode,
  type Proof,
  replaceDeviceId,
  selectAccountPJ,
} from './operations';

/** The numbers that Otávio's account had before his branch was closed. */
const FORMER = { agencia: '4207', conta: '70707' };
/** A picture with four pixels. Scaled up, it looks like an evening sky. */
const SKY =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAFklEQVR4nGPgEon6X6HBUCHXwyViAwAa5AOUOF4LYwAAAABJRU5ErkJggg==';

const isFormer = ({ agencia, conta }: typeof FORMER) => agencia === FORMER.agencia && conta === FORMER.conta;

function personalAccount(bank: Bank, numbers: typeof FORMER): Account {
  const { agencia: branch, conta: number } = numbers;
  const account = isFormer(numbers) ? bank.customers.otavio.accounts[0] : bank.findAccount({ branch, number });
  if (account?.owner.mode === 'PF') return account;
  throw refuse(404, 'Conta não encontrada', { providencia: 'Confira a agência e a conta.' });
}

/** Logins in the card area come without check digits. */
function withCheckDigits(bank: Bank, { agencia, conta }: typeof FORMER) {
  const account = bank.findAccount({ branch: agencia, number: conta, hasNoDigit: true });
  return { agencia: account?.branch ?? '', conta: account?.number ?? '' };
}

/** Before the login, only first names are disclosed. */
const holdersOf = (account: Account) => ({
  titulares: usersOf(account).map((user, index) => ({
    titularidade: String(index + 1),
    nomeCliente: greetedAs(account.owner, user).split(' ')[0],
  })),
});

function holderAt(account: Account, titularidade: number): User {
  const user = usersOf(account)[titularidade - 1];
  if (!user) throw refuse(404, 'Titular não encontrado');
  return user;
}

function findUser(bank: Bank, test: (user: User, customer: Customer) => boolean): { customer: Customer; user: User } {
  for (const customer of Object.values(bank.customers)) {
    const user = customer.users.find((one) => test(one, customer));
    if (user) return { customer, user };
  }
  throw refuse(404, 'Cliente não encontrado', { providencia: 'Confira o que você digitou.' });
}

/** What somebody reads who still uses the CPF after opening an account. */
export const wantsAccount = () => refuse(403, 'Você já tem uma conta', { providencia: 'Entre com a agência e a conta dela.' });

/** Credentials for biometric login. Each one replaces a password, until that is blocked or changed. */
const credentials = (bank: Bank) => bank.records('biometric credentials', () => new Map<string, Password>());

/** The user whose password was correct. Users of a company aren't logged in yet at that point. */
const known = ({ records, user, customer }: Session) =>
  records('known user', () => ({ user, customer }) as { user?: User; customer?: Customer });

function check(bank: Bank, user: User, senha: string) {
  if (credentials(bank).get(senha) === user.passwords[8]) return;
  if (senha.includes('-')) throw refuse(403, 'Acesso negado', { providencia: 'Verifique se sua senha está correta.' });
  checkPassword(user.passwords, senha, 8);
}

function letIn(session: Session, { deviceId }: Pick<Proof, 'deviceId'>, customer: Customer, user: User, account?: Account) {
  // Each phone is released by itself, also one that doesn't say which one it is.
  session.logIn(customer, user, account, deviceId || session.visitor());
  Object.assign(known(session), { customer, user });
}

const extras = ({ clock, customers }: Bank, customer: Customer): LoginExtras => ({
  dataHoraServidor: `${clock.now().toLocaleString('sv').replace(' ', '-').replaceAll(':', '.')}.000`,
  statusAutorizacaoTransacoesFinanceiras: customer.device,
  exibeAvisoVersaoApp: customer === customers.otavio && isCampaigning() ? 'S' : 'N',
});

export const answers: Answer[] = [
  { operation: { method: 'POST', path: '/login-light' }, forAnyone: true, give: () => false },

  answerAnyone(findHolders, ({ body, bank }) => ({ titularidade: holdersOf(personalAccount(bank, body)) })),

  answerAnyone(loginPF, ({ body: sent, bank, session }) => {
    const body = sent.canal === CARD_CHANNELS.ACCOUNT_HOLDER ? { ...sent, ...withCheckDigits(bank, sent) } : sent;
    const account = personalAccount(bank, body);
    const customer = account.owner;
    const user = holderAt(account, body.titularidade);
    check(bank, user, body.senha);
    letIn(session, body, customer, user, account);
    const login = { ...loginRecords.PF(customer, user, account), ...extras(bank, customer) };
    if (!isFormer(body)) return { login };
    const { agencia, conta, titularidade, nomeCliente } = login;
    return { login: { ...login, ...FORMER }, clienteMigrado: { agencia, conta, titularidade, nomeCliente } };
  }),

  answerAnyone(
    loginNC,
    ({ body, bank, session }) => {
      const { customer, user } = findUser(bank, ({ cpf }, { mode }) => ['NC', 'PF'].includes(mode) && cpf === body.cpf);
      check(bank, user, body.senha);
      if (customer.mode === 'PF') throw wantsAccount();
      letIn(session, body, customer, user);
      return { login: { ...loginRecords.NC(customer), ...extras(bank, customer) } };
    },
    { fields: { titularidade: '1' } },
  ),
  answerAnyone(
    loginAAI,
    ({ body, bank, session }) => {
      const { customer, user } = findUser(bank, ({ key }, { mode }) => mode === 'AAI' && key === body.chave);
      check(bank, user, body.senha);
      letIn(session, body, customer, user);
      return { login: { ...loginRecords.AAI(customer), ...extras(bank, customer) } };
    },
    { fields: { titularidade: '1', mensagemInternacionalizada: true, mensagemSucesso: true, textoMensagem: true } },
  ),

  answerAnyone(
    loginPJ,
    ({ body, bank, session }) => {
      const { customer, user } = findUser(bank, ({ key }, { mode }) => mode === 'PJ' && key === body.enterpriseKey);
      check(bank, user, body.senha);
      Object.assign(known(session), { customer, user });
      session.lifetime.logIn(user);
      // The application requests a company's pilots separately.
      return {
        login: { ...loginRecords.PJ(customer, user), pilotAppsList: undefined, idh: body.idh, ...extras(bank, customer) },
      };
    },
    { fields: { titularidade: '1' } },
  ),
  answerAnyone(
    selectAccountPJ,
    ({ body, bank, session }) => {
      const { customer, user } = known(session);
      const account = bank.findAccount({ branch: body.dependenciaOrigem, number: body.numeroContratoOrigem });
      if (!customer || !user || !hasAccount(customer, account)) throw refuse(401, '');
      checkPassword(user.passwords, body.senha, 6);
      letIn(session, body, customer, user, account);
      return { login: { ...loginRecords.PJ(customer, user, account), ...extras(bank, customer) } };
    },
    { fields: { idh: ANY, isPilotSeedChange: ANY } },
  ),
  answerAnyone(changePasswordPj, ({ body, session }) => {
    const user = session.user ?? known(session).user;
    if (!user) throw refuse(401, '');
    checkPassword(user.passwords, body.senhaConta);
    checkNewPassword(body.senhaUsuarioNova, body.senhaUsuarioNovaConfirmacao);
    user.passwords[8] = { text: body.senhaUsuarioNova, wrong: 0 };
  }),

  answerAnyone(findSafeModeHolders, ({ body, bank }) => holdersOf(personalAccount(bank, body))),
  answerAnyone(loginSafeMode, ({ body, bank, session }) => {
    const account = personalAccount(bank, body);
    const user = holderAt(account, body.titularidade);
    check(bank, user, body.senha);
    letIn(session, body, account.owner, user, account);
    const accountDescription = `Agência ${account.branch} · Conta ${account.number}`;
    const saldoDisponivel = reais(account.balance);
    return {
      usuario: {
        nickname: user.name,
        accountDescription,
        accountAccessibilityLabel: accountDescription,
        saldoDisponivel,
        imagemFundo: SKY,
      },
    };
  }),

  answerAnyone(executeGetUserData, ({ body, bank }) => {
    const { codigoCpf, textoChavePessoaJuridica } = body;
    const { customer, user } = findUser(bank, ({ cpf, key }) =>
      codigoCpf ? cpf === codigoCpf : key === textoChavePessoaJuridica,
    );
    const { mci } = partyOf(customer, user);
    return { codigoCliente: mci, mciPF: user.mci, mciPJ: mci };
  }),
  answerAnyone(createCredential, ({ bank, session }) => {
    const { user } = known(session);
    if (!user) throw refuse(401, '');
    // A credential lasts longer than the login, and whoever has got hold of a login doesn't know the password.
    if (!session.lifetime.isNew()) throw refuse(403, 'Para habilitar, entre de novo com sua senha');
    const credencial = crypto.randomUUID();
    credentials(bank).set(credencial, user.passwords[8]);
    return { credencial };
  }),
  answerAnyone(replaceDeviceId, () => {}, { fields: { idDispositivoAntigo: ANY, idDispositivoNovo: ANY } }),
  answerAnyone(endSession, ({ session }) => session.logOut()),
];

export const parameters = { NC_PILOT_RULES: 'true' };
