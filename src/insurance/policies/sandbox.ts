import { KovAccountType } from '@/core/accounts';
import { shift } from '@/core/date/shift';
import { type Account, type Answer, type Bank, type Card, type Customer, drawTextPdf, Refusal, refuse } from '@/sandbox';
import type { PremiumService, WireBeneficiary } from './records';

// All policies in the sandbox. Every product adds its policies here, and the insurance centre and the home screen show them.
// Amounts are in cents.

interface InsuranceGroupRow {
  tab: string;
  title: string;
  product: string;
  icon: string;
  /** The lowest monthly premium. */
  from: number;
  /** The first screen of the sale. Leave it out if the product can't be bought in the app. */
  screen?: string;
  /** Only offered to companies. */
  isForCompanies?: boolean;
  /** Only shown to farmers. */
  isForFarmers?: boolean;
  /** The screen for renewing a policy that ends soon. It gets the `proposalId`. */
  renewal?: string;
  /** Other actions for a policy. The screens get its `proposalId` and `product`. */
  services?: { title: string; screen: string }[];
}

/** For products whose policies can be changed in the app. */
const CHANGES = { title: 'Alterar ou cancelar', screen: 'EndorsementMenuScreen' };
const CLAIM = { title: 'Avisar sinistro', screen: 'InsuranceClaim' };
const POLICY_DATA = { title: 'Dados cadastrais', screen: 'PolicyDataScreen' };

/** The tabs of the insurance centre. */
export const INSURANCE_GROUPS: InsuranceGroupRow[] = [
  {
    tab: 'residencial',
    title: 'Casa',
    product: 'Seguro residencial',
    icon: 'ui-home',
    from: 1490,
    screen: 'HomeInsuranceQuote',
    renewal: 'HomeInsuranceRenewal',
    services: [CLAIM, CHANGES],
  },
  {
    tab: 'vida',
    title: 'Vida',
    product: 'Seguro de vida',
    icon: 'ui-fave',
    from: 990,
    screen: 'LifePlansScreen',
    services: [CLAIM, CHANGES],
  },
  {
    tab: 'auto',
    title: 'Auto',
    product: 'Seguro auto',
    icon: 'car',
    from: 4490,
    screen: 'AutoInsuranceQuote',
    services: [CLAIM],
  },
  { tab: 'dental', title: 'Dental', product: 'Plano dental', icon: 'cf-health', from: 1990, screen: 'DentalPlansScreen' },
  {
    tab: 'protecao',
    title: 'Proteção',
    product: 'Plano de proteção',
    icon: 'key',
    from: 1290,
    screen: 'ProtectionPlansScreen',
    services: [{ title: 'Fale com a seguradora', screen: 'ProtectionChannelsScreen' }],
  },
  {
    tab: 'credito',
    title: 'Crédito',
    product: 'Seguro crédito protegido',
    icon: 'file-dollar',
    from: 990,
    screen: 'CreditOperationsScreen',
    services: [
      { title: 'Ver contrato', screen: 'CreditContractScreen' },
      { title: 'Fale com a seguradora', screen: 'CreditChannelsScreen' },
    ],
  },
  {
    tab: 'itensPessoais',
    title: 'Itens pessoais',
    product: 'Seguro itens pessoais',
    icon: 'ui-polo-shirt',
    from: 1190,
    screen: 'PersonalItemsInsurance',
    services: [CLAIM, { title: 'Detalhes e cancelamento', screen: 'PersonalItemsDetailScreen' }, POLICY_DATA],
  },
  {
    tab: 'acidentesPessoais',
    title: 'Acidentes',
    product: 'Seguro acidentes pessoais',
    icon: 'cf-personal',
    from: 790,
    screen: 'PersonalAccidentQuote',
    services: [
      CLAIM,
      { title: 'Como usar o seguro', screen: 'AccidentInfoScreen' },
      POLICY_DATA,
      { title: 'Cancelar seguro', screen: 'InsuranceCancellationScreen' },
    ],
  },
  { tab: 'celular', title: 'Celular', product: 'Seguro do celular', icon: 'ui-mobile', from: 1990 },
  {
    tab: 'empresarial',
    title: 'Empresa',
    product: 'Seguro empresarial',
    icon: 'building',
    from: 5990,
    screen: 'BusinessInsuranceQuote',
    isForCompanies: true,
    services: [CLAIM, CHANGES],
  },
  { tab: 'rural', title: 'Rural', product: 'Seguro rural', icon: 'agro', from: 9990, isForFarmers: true, services: [CLAIM] },
];

/** The tabs that this customer sees. */
export const groupsFor = ({ mode, isFarmer = false }: Customer) =>
  INSURANCE_GROUPS.filter(
    ({ isForCompanies = false, isForFarmers }) => isForCompanies === (mode === 'PJ') && (isFarmer || !isForFarmers),
  );

/** If both are set, the account pays when the card is refused. */
export interface Payer {
  card?: Card;
  account?: Account;
  /** The day of the month. Defaults to the day on which the contract was signed. */
  day?: number;
  /**
   * The name of a payment method outside the bank, such as a slip or another bank's card. In that case, no money is moved in the
   * sandbox.
   */
  elsewhere?: string;
}

interface PolicyTerms {
  /** One of the tabs in `INSURANCE_GROUPS`. */
  group: string;
  plan: string;
  coverages: { name: string; amount: number }[];
  assistances: string[];
  beneficiaries?: WireBeneficiary[];
  premiumService?: PremiumService;
  /** The first premium is paid at once, the others monthly. */
  premiums: number[];
  payer: Payer;
  /** The duration. Defaults to a year. */
  months?: number;
  /** Defaults to now. */
  starts?: Date;
  /** The first premium has already been paid in another way, for example through the checkout. */
  isFirstPaid?: boolean;
  /** The company that receives the premiums. Defaults to Tervida. */
  insurer?: string;
  /** The customer's contact details for this policy. Defaults to those that the bank knows. */
  contact?: { email?: string; phone?: string };
}

export interface Policy extends PolicyTerms {
  id: number;
  starts: Date;
  ends: Date;
  /** The number of premiums due so far, and how many of these weren't paid. */
  due: number;
  missed: number;
  /** The policy that has replaced this one. */
  renewedBy?: Policy;
  /** What the customer has told the insurer about the home since then. */
  property?: string;
  /** Cancels the scheduled next premium. */
  callOff?(): void;
}

export const groupOf = ({ group }: PolicyTerms) => INSURANCE_GROUPS.find(({ tab }) => tab === group);
export const productOf = (terms: PolicyTerms) => groupOf(terms)?.product ?? 'Seguro';

const beganOn = (starts: Date, id: number, terms: PolicyTerms): Policy => ({
  ...terms,
  id,
  starts,
  ends: shift(starts, terms.months ?? 12, 'M'),
  due: 1,
  missed: 0,
});

/** The sample customers' policies. The one for the home ends soon, so that it can be renewed. */
function samplesOf(bank: Bank, customer: Customer): Policy[] {
  const { marina, aurora, bento, sebastiao } = bank.customers;
  const today = bank.clock.now();
  const [account] = customer.accounts;
  if (customer === marina) {
    const coverages = [
      { name: 'Incêndio e explosão', amount: 30_000_000 },
      { name: 'Roubo e furto', amount: 1_500_000 },
    ];
    const assistances = ['Chaveiro', 'Encanador', 'Eletricista'];
    const terms = { group: 'residencial', plan: 'Apartamento', coverages, assistances, premiums: [23_880], payer: { account } };
    return [beganOn(shift(today, -340, 'd'), 410_000, terms)];
  }
  if (customer === aurora) {
    const coverages = [
      { name: 'Incêndio e explosão', amount: 80_000_000 },
      { name: 'Lucros cessantes', amount: 12_000_000 },
    ];
    const premiums = Array(12).fill(14_990);
    const terms = { group: 'empresarial', plan: 'Comércio', coverages, assistances: ['Chaveiro'], premiums, payer: { account } };
    return [beganOn(today, 409_999, terms)];
  }
  if (customer === sebastiao) {
    const coverages = [{ name: 'Granizo e geada', amount: 12_000_000 }];
    const terms = {
      group: 'rural',
      plan: 'Safra de milho',
      coverages,
      assistances: ['Guincho'],
      premiums: [99_900],
      payer: { account },
    };
    return [beganOn(today, 409_997, terms)];
  }
  if (customer === bento) {
    const daughter = {
      nomeBeneficiarioContrato: 'Nina Siqueira Lima',
      codigoParentesco: '2',
      codigoNivelParentescoBeneficiarioContrato: 'Filho(a)',
      percentualParticipacaoBeneficiarioContrato: 100,
    };
    const terms = {
      group: 'vida',
      plan: 'Família',
      coverages: [{ name: 'Morte', amount: 10_000_000 }],
      assistances: ['Assistência funeral', 'Consulta por vídeo'],
      beneficiaries: [daughter],
      premiums: Array(12).fill(3290),
      payer: { card: customer.cards[0] },
    };
    return [beganOn(today, 409_998, terms)];
  }
  return [];
}

export const policiesOf = (bank: Bank, customer: Customer) =>
  customer.records('policies', () => {
    const samples = samplesOf(bank, customer);
    for (const policy of samples) planPremium(bank, policy);
    return samples;
  });

export function findPolicy(bank: Bank, customer: Customer, id: unknown): Policy {
  const policy = policiesOf(bank, customer).find((each) => each.id === Number(id));
  if (!policy) throw refuse(404, 'Apólice não encontrada');
  return policy;
}

const RENEWABLE_DAYS = 60;

export const isRenewable = ({ clock }: Bank, policy: Policy) =>
  Boolean(groupOf(policy)?.renewal) &&
  !policy.renewedBy &&
  policy.ends > clock.now() &&
  policy.ends < shift(clock.now(), RENEWABLE_DAYS, 'd');

/** Whether the customer can buy this type of insurance. */
export const mayHire = (customer: Customer, { isForCompanies }: InsuranceGroupRow) =>
  isForCompanies ? customer.mode === 'PJ' : isInsurable(customer);

/** Only adults can be insured, not companies or minors. */
export const isInsurable = ({ mode, guardians }: Customer) => mode !== 'PJ' && guardians.length === 0;

/** The accounts and cards with which the customer can pay premiums. */
export const payersOf = ({ accounts, cards }: Customer) => ({
  accounts: accounts.slice(0, 1).filter(({ type }) => type !== KovAccountType.POUPANCA),
  savings: accounts.filter(({ type }) => type === KovAccountType.POUPANCA),
  cards: cards.filter(({ limit, isBlocked, awaitsRelease }) => limit > 0 && !isBlocked && !awaitsRelease),
});

/** Finds the account or card named in an order. */
export function findPayer(customer: Customer, { card, account, day }: { card?: string; account?: number; day?: number }): Payer {
  const { accounts, cards } = payersOf(customer);
  const payer = card
    ? { card: cards.find(({ number }) => number === card) }
    : { account: accounts.find((each) => wireAccount(each).mtNrCc === account), day };
  if (!payer.card && !payer.account) throw refuse(422, 'Forma de pagamento inválida');
  return payer;
}

export function wireAccount({ branch, number }: Account) {
  const [[mtCdDepe, mtDvCdDepe], [mtNrCc, mtDvNrCc]] = [branch.split('-'), number.split('-')];
  return { mtCdDepe: Number(mtCdDepe), mtDvCdDepe, mtNrCc: Number(mtNrCc), mtDvNrCc };
}

const premiumOf = (policy: Policy) => ({ amount: policy.premiums[policy.due], description: productOf(policy) });
const debitOf = (policy: Policy) => ({
  from: policy.payer.account,
  counterpart: policy.insurer ?? 'Tervida',
  ...premiumOf(policy),
});

function collect(bank: Bank, policy: Policy) {
  const { card, account, elsewhere } = policy.payer;
  if (elsewhere) return;
  try {
    if (card) return void bank.charge({ card, ...premiumOf(policy) });
  } catch (problem) {
    if (!account || !(problem instanceof Refusal)) throw problem;
  }
  bank.move(debitOf(policy));
}

/**
 * Schedules the next premium. Call this again after changing the payment method. Premiums paid from an account appear among its
 * future entries.
 */
export function planPremium(bank: Bank, policy: Policy): void {
  policy.callOff?.();
  if (policy.due >= policy.premiums.length) return;
  const { card, day, elsewhere } = policy.payer;
  const date = shift(policy.starts, policy.due, 'M');
  if (day) date.setDate(day);

  function fallDue(isPaid: boolean) {
    policy.due += 1;
    if (!isPaid) policy.missed += 1;
    planPremium(bank, policy);
  }

  if (!card && !elsewhere) {
    const onEnd = (ending: string) => ending !== 'cancelled' && fallDue(ending === 'done');
    policy.callOff = bank.schedule({ date, onEnd, ...debitOf(policy) }).cancel;
    return;
  }
  policy.callOff = bank.clock.at(date, () => {
    try {
      collect(bank, policy);
    } catch (problem) {
      if (problem instanceof Refusal) return fallDue(false);
      throw problem;
    }
    fallDue(true);
  });
}

/** Charges the first premium and creates the policy. If something is wrong, it fails without changing anything. */
export function issuePolicy(bank: Bank, customer: Customer, terms: PolicyTerms): Policy {
  const { starts = bank.clock.now() } = terms;
  const issued = bank.records('issued policies', () => ({ last: 410_000 }));
  const policy = { ...terms, id: issued.last + 1, starts, ends: shift(starts, terms.months ?? 12, 'M'), due: 0, missed: 0 };
  if (!terms.isFirstPaid) collect(bank, policy);
  issued.last = policy.id;
  policy.due = 1;
  policiesOf(bank, customer).push(policy);
  planPremium(bank, policy);
  return policy;
}

/** Ends a policy immediately. It disappears from the insurance centre, and no more premiums are charged. */
export function cancelPolicy(bank: Bank, customer: Customer, id: unknown): Policy {
  const policy = findPolicy(bank, customer, id);
  policy.callOff?.();
  const policies = policiesOf(bank, customer);
  policies.splice(policies.indexOf(policy), 1);
  // After a cancelled renewal, the former policy can be renewed again.
  for (const former of policies) if (former.renewedBy === policy) former.renewedBy = undefined;
  return policy;
}

/** A PDF in the insurer's public file storage. */
export const storedDocument = (path: string, title: string, lines: string[]): Answer => ({
  operation: { method: 'GET', path: `/documentos/tervida/${path}` },
  forAnyone: true,
  give: () => drawTextPdf(title, lines),
});
