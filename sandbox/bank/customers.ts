import type { AccountMode } from '@/core/accounts';
import { KovAccountType } from '@/core/accounts';
import type { PilotInput } from '@/core/records';
import { withoutAccents } from '@/core/text/characters';
import type { DeviceStatus } from '@/core/user';
import { actAs, askingPhone, askingUser, isBankActing, ofAllHolders } from './asking';
import type { BranchVisit } from './branches';
import { otherBanks } from './elsewhere';
import { type Account, openAccount, usersOf } from './ledger';
import type { Employee } from './past/payroll';
import { registerPeople } from './people';
import type { Bond } from './products/bonds';
import { type Annuity, type Card, issueCard } from './products/cards';
import type { Dues } from './products/dues';
import type { FundAccount } from './products/fgts';
import type { Investment } from './products/holdings';
import type { UnfinishedHome } from './products/homes';
import type { Loan } from './products/loans';
import type { NoticePlan } from './products/notice-plans';
import type { HeldPlan } from './products/pensions';
import type { Policy } from './products/policies';
import type { Quota } from './products/quotas';
import type { Shipment } from './products/shipments';
import type { TaxRefund } from './products/tax-refund';
import { createSampleRecords, type Records } from './records';
import { newPasswords, type Passwords } from './requests/passwords';
import type { Repeated } from './schedule';
import type { Unsigned } from './signatures';
import { withState } from './undo';

/** A person who can log in: the holder of an account or an employee of a company. */
export interface User {
  name: string;
  cpf: string;
  mci: string;
  /** "31.12.1990" */
  birthDate?: string;
  mother?: string;
  /** The user key, which company employees and customers abroad log in with. */
  key?: string;
  /** The profile photo in Base64. */
  photo?: string;
  passwords: Passwords;
}

/** An address, with the field names of the registration system. */
export interface Home {
  numeroCep: string | number;
  textoLogradouro: string;
  textoComplemento?: string;
  textoBairro?: string;
  textoMunicipioEndereco?: string;
  codigoMunicipio?: number;
  siglaUf?: string;
  codigoTipoPropriedade?: number;
  /** Since when the customer has had this address, "31.12.1990". */
  dataInicioEndereco?: string;
}

export interface Registration {
  socialName?: string;
  maritalStatus?: string;
  profession?: string;
  /** Monthly, in reais. */
  income?: number;
  /** The CNPJ of the company that employs the customer. */
  employer?: string;
  /** Politically exposed people have to say where their money comes from. */
  isExposed?: boolean;
  /** A company's first address is its own. */
  home?: Home;
  work?: Home;
}

/** A person or company, as contracts, receipts and other customers name them. */
export interface Party {
  name: string;
  /** CPF or CNPJ, digits only. */
  document: string;
  /** The customer number. */
  mci: string;
}

export interface Customer {
  mode: AccountMode;
  /** The company or the person. In a joint account it's the holder who is asking. */
  mainHolder: Party;
  /** Absent if the customer hasn't told the bank any. */
  email?: string;
  phone: string;
  /** The position in this list, starting at 1, is the holder's number. */
  users: User[];
  guardians: User[];
  hadYouthAccount?: boolean;
  accounts: Account[];
  /** What an employer pays every month, if that's known before its day. */
  salary?: Repeated;
  /** At other banks. */
  otherAccounts: Account[];
  cards: Card[];
  /** Cards that the bank has sent, newest first. */
  shipments: Shipment[];
  loans: Loan[];
  taxRefund?: TaxRefund;
  quotas: Quota[];
  homes: UnfinishedHome[];
  /** The customer's accounts in the fund for employees (FGTS). */
  fund: FundAccount[];
  investments: Investment[];
  /** The `redemptionCode`s of the investments that the bank redeems when the account runs short. */
  redemptionOrder: string[];
  policies: Policy[];
  bonds: Bond[];
  pensionPlans: HeldPlan[];
  /** What the customer pays every month for policies, bonds, pension plans, quotas and homes. */
  dues: Dues[];
  /** Points in the loyalty programme Pontara. */
  points: number;
  /** Points of refunded purchases that the customer had already spent. */
  owedPoints: number;
  /** Whether the phone with which a user is asking has been released for payments. */
  device: DeviceStatus;
  /**
   * Whether the holder who is asking, or else the first one, has a phone that is released. For whatever somebody else, or the bank
   * itself, wants to know about it.
   */
  readonly hasReleasedPhone: boolean;
  /** Until then, a newly released phone can only move a little money. */
  restrictedUntil?: Date;
  /** The pilots that the customer is in. An entry can also say what the pilot does with a screen. */
  pilots: PilotInput[];
  /** The day on which the customer's month starts in the finance manager. The default is the first. */
  financialDay?: number;
  /** What the customer has told the bank. */
  registration: Registration;
  /** Persons with much money at the bank are in a segment of their own, which gives the application another theme. */
  segment?: 'VELMAR' | 'PRIVATE';
  /** The customer has land registered with the bank and can get rural credit. */
  isFarmer?: boolean;
  /** Set for people who work for the bank. */
  employee?: Employee;
  /** Opened the account in the sandbox, so features must not invent a past for this customer. */
  isNewcomer?: boolean;
  /** The account was opened on the first phone that logs in. All others have to be released. */
  hasOnePhone?: boolean;
  hasObjectedToOffers?: boolean;
  noticePlans: NoticePlan[];
  visits: BranchVisit[];
  /** Orders that wait for a signature, newest first. */
  unsigned: Unsigned[];
  /** Hasn't agreed at the branch to sign these in the app. */
  lacksSigningTerm?: boolean;
  /** Data that features store for this person or company. */
  records: Records;
  /**
   * What the bank only notes while it answers questions, such as quotes, simulations, transfers that nobody has signed yet, and
   * recalculated budgets. Operations can change it without declaring `changes`.
   */
  interim: Records;
  /** Data about the accounts, which all their holders see. */
  accountRecords: Records;
}

type Person = Omit<User, 'passwords'> & { passwords?: Passwords };
type NewCustomer = Pick<Customer, 'mode'> & Party & Partial<Customer>;

// Everyone has the same passwords, so that nobody has to look them up.
const newUser = (person: Person): User => ({ passwords: newPasswords('11223344', '112233', '1122'), ...person });

/**
 * What belongs to one person, and is nobody else's business: contact data, cards, contracts and whatever features know about them.
 * The holders of a joint account only share its accounts and what these cost.
 */
const PERSONAL = [
  'mainHolder',
  'email',
  'phone',
  'salary',
  'otherAccounts',
  'cards',
  'shipments',
  'loans',
  'taxRefund',
  'quotas',
  'homes',
  'fund',
  'investments',
  'redemptionOrder',
  'policies',
  'bonds',
  'pensionPlans',
  'dues',
  'points',
  'owedPoints',
  'registration',
  'employee',
  'financialDay',
  'hasObjectedToOffers',
  'noticePlans',
  'visits',
  'records',
  'interim',
] as const satisfies (keyof Customer)[];

/**
 * Gives each holder of a joint account a file of their own. Whoever reads or changes the customer uses the file of the holder who is
 * asking. If the bank acts by itself or for somebody else, whose file it means has to be said. Only tests that read it directly get the
 * first holder's.
 */
function separateHolders(customer: Customer): Customer {
  const { users } = customer;
  const others = users.slice(1).map(({ name, cpf, mci }) => newCustomer({ mode: 'PF', name, document: cpf, mci }));
  const files = [{ ...customer }, ...others];
  function fileWith(name: string): Customer {
    const user = askingUser(customer) ?? (isBankActing() ? undefined : users[0]);
    if (user) return files[users.indexOf(user)];
    const names = users.map((each) => each.name).join(' or ');
    throw new Error(`Whose “${name}”, ${names}? Use actAs, readAs, forHolderOf or ofAllHolders to say it.`);
  }
  for (const name of PERSONAL) {
    // Whoever goes through all members of the customer doesn't ask for anybody in particular. They find both files in its state.
    Object.defineProperty(customer, name, {
      enumerable: false,
      get: () => fileWith(name)[name],
      set: (value) => void Object.assign(fileWith(name), { [name]: value }),
    });
  }
  const { accounts } = customer;
  Object.defineProperty(customer, 'accounts', {
    enumerable: true,
    get() {
      const user = askingUser(customer);
      return user ? accounts.filter((account) => usersOf(account).includes(user)) : accounts;
    },
  });
  return withState(customer, files);
}

type PhoneState = Pick<Customer, 'device' | 'restrictedUntil'>;

/**
 * Each user can have several phones, and each is released and blocked by itself. So that people can try the sandbox in any browser, all
 * phones share the user's first state, as if the bank had known them for long. Once the user has released or blocked one of them, phones
 * that the bank sees for the first time have to be released.
 */
function separatePhones(customer: Customer): Customer {
  const { device, users } = customer;
  const known = new Map<User, { shared: PhoneState; each: Map<string, PhoneState> }>();
  function find() {
    const user = askingUser(customer) ?? users[0];
    const phones = known.get(user) ?? { shared: { device: user === users[0] ? device : 'AUTORIZADO' }, each: new Map() };
    known.set(user, phones);
    const { shared, each } = phones;
    const id = askingPhone(customer);
    if (id && !each.has(id)) {
      const isAnyChanged = [...each.values()].some((state) => state !== shared);
      const isUnknown = customer.hasOnePhone ? each.size > 0 : isAnyChanged;
      each.set(id, isUnknown ? { device: 'NAO_AUTORIZADO' } : shared);
    }
    return { id, each, shared, state: (id && each.get(id)) || shared };
  }
  for (const name of ['device', 'restrictedUntil'] as const) {
    Object.defineProperty(customer, name, {
      enumerable: true,
      get: () => find().state[name],
      set(value) {
        const { id, each, shared, state } = find();
        if (id && state === shared) each.set(id, { ...shared, [name]: value });
        else Object.assign(state, { [name]: value });
      },
    });
  }
  Object.defineProperty(customer, 'hasReleasedPhone', {
    enumerable: true,
    get() {
      const user = askingUser(customer) ?? users[0];
      const { shared, each } = known.get(user) ?? { shared: { device: user === users[0] ? device : 'AUTORIZADO' } };
      const states = each?.size ? [...each.values()] : [shared];
      return states.some((state) => state.device !== 'NAO_AUTORIZADO');
    },
  });
  return withState(customer, known);
}

/** Everybody has a mobile number of their own. */
const mobileOf = (document: string) => `6199${document.slice(0, 7).padStart(7, '0')}`;

export function newCustomer({ name, document, mci, ...data }: NewCustomer): Customer {
  const customer: Customer = {
    mainHolder: { name, document, mci },
    phone: mobileOf(document),
    users: [newUser({ name, cpf: document, mci })],
    guardians: [],
    accounts: [],
    otherAccounts: [],
    cards: [],
    shipments: [],
    loans: [],
    quotas: [],
    homes: [],
    fund: [],
    investments: [],
    policies: [],
    bonds: [],
    pensionPlans: [],
    dues: [],
    redemptionOrder: [],
    points: 0,
    owedPoints: 0,
    device: 'AUTORIZADO',
    hasReleasedPhone: true,
    pilots: [],
    visits: [],
    unsigned: [],
    noticePlans: [],
    registration: {},
    records: createSampleRecords(),
    interim: createSampleRecords(),
    accountRecords: createSampleRecords(),
    ...data,
  };
  separatePhones(customer);
  return customer.mode === 'PF' && customer.users.length > 1 ? separateHolders(customer) : customer;
}

/** Who asks for something or signs it: the company, or the person who is logged in. */
export const partyOf = (customer: Customer, { name, cpf, mci }: User): Party =>
  customer.mode === 'PJ' ? customer.mainHolder : { name, document: cpf, mci };

/** The holder who is asking, or the first one if it's somebody else. */
function oneHolderOf(account: Account): User {
  const holders = usersOf(account);
  const asker = askingUser(account.owner);
  return asker && holders.includes(asker) ? asker : holders[0];
}

/** Whoever is named where an account's numbers can only name one: the company, or one of the holders. */
export const holderOf = (account: Account): Party => partyOf(account.owner, oneHolderOf(account));

/**
 * For what somebody else does to an account, such as sending money from abroad, and its holder then finds among their own data. The
 * account's `owner` alone would be the first holder of a joint account, even if the account belongs to the other one.
 */
export const forHolderOf = <T>(account: Account, act: (holder: Customer) => T): T =>
  actAs(oneHolderOf(account), () => act(account.owner));

/** What the holders of this account have together. If one holder of a joint account has it alone, what the other one has doesn't count. */
export const ofHolders = <T>(account: Account, read: (holder: Customer) => T[]): T[] =>
  account.holder ? forHolderOf(account, read) : ofAllHolders(account.owner, read);

/** Whether whoever has this CPF or CNPJ holds the account. */
export const isHeldBy = (account: Account, document: string) =>
  usersOf(account).some((user) => partyOf(account.owner, user).document === document);

/** The tax office's register also knows people who have no account of their own, such as second holders and employees. */
export const registeredName = ({ customers }: { customers: Record<string, Customer> }, document: string | number) =>
  Object.values(customers)
    .flatMap((customer) => [
      ...(customer.mode === 'PJ' ? [customer.mainHolder] : []),
      ...customer.users.map(({ name, cpf }) => ({ name, document: cpf })),
    ])
    .find((each) => Number(each.document) === Number(document))?.name;

export type SampleCustomers = Record<
  'marina' | 'aurora' | 'rafael' | 'lia' | 'helena' | 'otavio' | 'bento' | 'sebastiao' | 'dalva' | 'teresa',
  Customer
>;

/** The sample customers' addresses begin with their first names. */
function giveEmail(holder: Customer): [] {
  holder.email = `${withoutAccents(holder.mainHolder.name.split(' ')[0]).toLowerCase()}@exemplo.com.br`;
  return [];
}

/** At least one customer of every kind. */
export function createCustomers(): SampleCustomers {
  const marina = newCustomer({
    mode: 'PF',
    name: 'Marina Duarte Alves',
    document: '12345678909',
    mci: '700100101',
    points: 31_400,
  });
  openAccount({ owner: marina, branch: '1234-5', number: '45678-9', overdraft: 100_000 });
  openAccount({ owner: marina, branch: '1234-5', number: '45678-9', type: KovAccountType.POUPANCA, variation: '51' });
  openAccount({ owner: marina, branch: '1234-5', number: '62230-4', type: KovAccountType.CONTA_SALARIO });
  openAccount({ owner: marina, branch: '312-0', number: '77104-6', bank: otherBanks.serraAzul });
  openAccount({ owner: marina, branch: '1', number: '5520418-3', bank: otherBanks.nuvem });
  marina.pilots.push('extrNewStatement', 'MIRVO_CHAT', 'MIRVO_CHAT_IOS', 'CDC_CLOUD_NOVA_JORNADA', 'CDC_NOVA_OP_IRPF');
  marina.pilots.push(
    'GFP_CONFIG_BANCOS',
    'CONTRATACAO_KOV_PROTECAO',
    'SEGURO_ITENS_PESSOAIS_BRAKKA',
    'SEGURO_VIDA_ACIDENTES_PESSOAIS',
    'ENDOSSOS_VIDA_V3',
    'LOJAKOV',
    'WIDGET_BENEFICIOS',
    'afiliados',
    'E2E_ACESSO_HOME',
  );

  const aurora = newCustomer({
    mode: 'PJ',
    name: 'Padaria Aurora Ltda',
    pilots: ['PIX_BOAS_VINDAS', 'PIX_GERAR_SAQUE_TROCO', 'PIX_QRCODE_DINAMICO', 'PIX_COMPROVANTE'],
    document: '11222333000181',
    mci: '700200201',
    points: 14_800,
    users: [
      newUser({ name: 'Tiago Ferreira Lopes', cpf: '98765432100', mci: '700200202', key: 'KE100001' }),
      newUser({ name: 'Camila Rocha Pinto', cpf: '11144477735', mci: '700200203', key: 'KE100002' }),
    ],
  });
  aurora.pilots.push('ENDOSSO_CANCELAMENTO_EMPRESARIAL');
  openAccount({ owner: aurora, branch: '1234-5', number: '80321-0', overdraft: 1_000_000 });

  const rafael = newCustomer({ mode: 'NC', name: 'Rafael Moreira Dias', document: '22255588846', mci: '700300301' });

  const lia = newCustomer({ mode: 'PF', name: 'Lia Duarte Alves', document: '33366699957', mci: '700400401' });
  openAccount({ owner: lia, branch: '1234-5', number: '90817-3', type: KovAccountType.BROTAL });

  const helena = newCustomer({ mode: 'AAI', name: 'Helena Prado Costa', document: '44477711107', mci: '700500501' });
  helena.users[0].key = 'KA100001';
  openAccount({ owner: helena, branch: '9001-2', number: '30044-8', currency: 'USD' });
  openAccount({ owner: helena, branch: '9002-0', number: '41275-0', currency: 'USD', monthlyRate: 0.15 });

  const otavio = newCustomer({
    mode: 'PF',
    name: 'Otávio Nunes Braga',
    document: '55588822200',
    mci: '700600601',
    device: 'NAO_AUTORIZADO',
    lacksSigningTerm: true,
    pilots: [
      'FEATURE_SUGESTION_BUTTON',
      'CONTRATACAO_KOV_PROTECAO',
      { nomeAplicativo: 'AGENDAMENTO', textoUrlPadrao: 'Phones', textoUrlDesvio: 'versao:>=9.0.0' },
    ],
  });
  openAccount({ owner: otavio, branch: '3021-X', number: '12009-X' });
  lia.guardians.push(marina.users[0], otavio.users[0]);

  // He has a joint account, and his phone was released a few days ago.
  const bento = newCustomer({
    mode: 'PF',
    name: 'Bento Siqueira Lima',
    pilots: ['PIX_BOAS_VINDAS'],
    document: '66699911180',
    mci: '700700701',
    users: [
      newUser({ name: 'Bento Siqueira Lima', cpf: '66699911180', mci: '700700701' }),
      newUser({ name: 'Clara Siqueira Lima', cpf: '77711122268', mci: '700700702' }),
    ],
  });
  openAccount({ owner: bento, branch: '1234-5', number: '33108-2' });
  // This account was opened to receive emergency aid.
  openAccount({ owner: bento, branch: '1234-5', number: '33108-2', type: KovAccountType.POUPANCA, variation: '73' });
  const [holder] = bento.users;
  openAccount({ owner: bento, holder, branch: '1234-5', number: '61409-7', type: KovAccountType.CONTA_SALARIO });
  openAccount({ owner: bento, branch: '312-0', number: '80233-1', bank: otherBanks.serraAzul });
  openAccount({ owner: bento, branch: '1', number: '6104772-0', bank: otherBanks.nuvem });
  bento.pilots.push('extrContaSalario', 'MIRVO_CHAT', 'MIRVO_CHAT_IOS', 'SERVICO_CEP_AUTO', 'ENDOSSOS_VIDA_V2');

  const sebastiao = newCustomer({
    mode: 'PF',
    name: 'Sebastião Teixeira Rocha',
    document: '88822244494',
    mci: '700800801',
    segment: 'VELMAR',
    isFarmer: true,
  });
  openAccount({ owner: sebastiao, branch: '1234-5', number: '72405-1' });

  // She works on the same farm and hasn't applied for anything yet.
  const dalva = newCustomer({
    mode: 'PF',
    name: 'Dalva Teixeira Rocha',
    document: '99933355503',
    mci: '701000001',
    isFarmer: true,
    isNewcomer: true,
  });
  openAccount({ owner: dalva, branch: '1234-5', number: '83016-4' });

  const teresa = newCustomer({
    mode: 'PF',
    name: 'Teresa Campos Melo',
    document: '91929394900',
    mci: '700900901',
    employee: {
      registration: '8140275',
      identityCard: '2.781.440 SSP/DF',
      dependants: [
        { code: 1, name: 'Davi Campos Melo', kinship: 'Filho' },
        { code: 2, name: 'Nair Campos', kinship: 'Mãe' },
      ],
      payrolls: [],
      advances: [],
    },
  });
  openAccount({ owner: teresa, branch: '1234-5', number: '56214-3' });

  // Everyone's first card ends in the same digits, so that nobody has to look them up.
  const annuity = { monthly: 2_490, waivedFrom: 150_000 };
  const limits: [Customer, name: string, limit: number, annuity?: Annuity][] = [
    [marina, 'Kovara Ouro', 1_200_000, annuity],
    [aurora, 'Kovara Empresa', 3_000_000],
    [rafael, 'Kovara Fácil', 250_000],
    [lia, 'Kovara Jovem', 0],
    [otavio, 'Kovara Fácil', 180_000],
    [bento, 'Kovara Ouro', 800_000, annuity],
    [sebastiao, 'Kovara Ouro', 900_000, annuity],
    [dalva, 'Kovara Fácil', 150_000],
    [teresa, 'Kovara Ouro', 1_000_000, annuity],
  ];
  for (const [owner, name, limit, annuity] of limits) issueCard({ owner, name, limit, annuity });
  issueCard({ owner: marina, name: 'Kovara Viagem', brand: 'ELO', dueDay: 20, limit: 600_000, ending: '9027' });
  issueCard({ owner: bento, name: 'Kovara Fácil', brand: 'MASTERCARD', limit: 200_000, ending: '5513', awaitsRelease: true });
  // The limit is in dollars.
  issueCard({ owner: helena, name: 'Kovara Miami', limit: 500_000 });
  issueCard({ owner: helena, name: 'Kovara Travel', limit: 200_000, ending: '7716', awaitsRelease: true });
  const [, clara] = bento.users;
  actAs(clara, () => issueCard({ owner: bento, name: 'Kovara Fácil', limit: 150_000 }));

  // Enough to repay Bento's home loan.
  const employers: [string, paidIn: number][] = [
    ['Construtora Vale Claro', 6_284_015],
    ['Móveis Casa Nova', 3_917_230],
  ];
  for (const owner of [marina, rafael, otavio, bento, teresa]) {
    for (const [place, [employer, paidIn]] of employers.entries()) {
      owner.fund.push({ code: `${owner.mainHolder.mci.slice(2, 6)}${place + 1}-7`, employer, paidIn, used: 0 });
    }
  }

  const customers = { marina, aurora, rafael, lia, helena, otavio, bento, sebastiao, dalva, teresa };
  for (const customer of Object.values(customers)) ofAllHolders(customer, giveEmail);
  registerPeople(customers);
  return customers;
}
