import { KovAccountType } from '@/core/accounts';
import { shift } from '@/core/date/shift';
import {
  type Account,
  type Answer,
  accountInUse,
  addresseeOf,
  type Bank,
  CATEGORIES,
  type Customer,
  type CustomerVisit,
  creditCardsOf,
  dayText,
  drawTextPdf,
  type FeatureSandbox,
  FINANCING_LINE,
  findOwnPlastic,
  type Home,
  isRunning,
  type Loan,
  lapsesOn,
  lastDue,
  nameOfCard,
  notify,
  offeredCards,
  type Payer,
  type Policy,
  type PolicyTerms,
  refuse,
  runningPolicies,
  takeUp,
  writeMoney,
} from '@/sandbox';
import { PaymentMethodCode } from '../kit/payment-methods';

// The products of the insurance centre, and what all sales need. The policies themselves are part of the customer.

interface InsuranceGroupRow {
  tab: string;
  title: string;
  product: string;
  icon: string;
  /** The lowest monthly premium. */
  from: number;
  /** It can't be bought in the app. */
  isSoldByPhone?: boolean;
  /** The premium can only be debited from an account. */
  needsAccount?: boolean;
  /** Only for customers with a loan that isn't insured yet. */
  needsLoan?: boolean;
  isForCompanies?: boolean;
  /** Where it's bought, if that isn't here. Customers then only see it here once they have it. */
  soldIn?: string;
  isForFarmers?: boolean;
  /** Only customers in this pilot can buy it. */
  pilot?: string;
  /** Its policies can be renewed in the app before they end. */
  isRenewed?: boolean;
}

/** The tabs of the insurance centre. */
export const INSURANCE_GROUPS: InsuranceGroupRow[] = [
  {
    tab: 'residencial',
    title: 'Casa',
    product: 'Seguro residencial',
    icon: 'ui-home',
    from: 1490,
    isRenewed: true,
  },
  {
    tab: 'vida',
    title: 'Vida',
    product: 'Seguro de vida',
    icon: 'ui-fave',
    from: 990,
  },
  {
    tab: 'auto',
    title: 'Auto',
    product: 'Seguro auto',
    icon: 'car',
    from: 4490,
  },
  {
    tab: 'dental',
    title: 'Dental',
    product: 'Plano dental',
    icon: 'cf-health',
    from: 1990,
  },
  {
    tab: 'protecao',
    title: 'Proteção',
    product: 'Plano de proteção',
    icon: 'key',
    from: 1290,
    needsAccount: true,
    pilot: 'CONTRATACAO_KOV_PROTECAO',
  },
  {
    tab: 'credito',
    title: 'Crédito',
    product: 'Seguro crédito protegido',
    icon: 'file-dollar',
    from: 990,
    needsAccount: true,
    needsLoan: true,
  },
  {
    tab: 'itensPessoais',
    title: 'Itens pessoais',
    product: 'Seguro de itens pessoais',
    icon: 'ui-polo-shirt',
    from: 1190,
  },
  {
    tab: 'acidentesPessoais',
    title: 'Acidentes',
    product: 'Seguro acidentes pessoais',
    icon: 'cf-personal',
    from: 790,
    needsAccount: true,
  },
  { tab: 'celular', title: 'Celular', product: 'Seguro do celular', icon: 'ui-mobile', from: 1990, isSoldByPhone: true },
  {
    tab: 'empresarial',
    title: 'Empresa',
    product: 'Seguro empresarial',
    icon: 'building',
    from: 5990,
    isForCompanies: true,
  },
  { tab: 'rural', title: 'Rural', product: 'Seguro rural', icon: 'agro', from: 9990, isForFarmers: true, isSoldByPhone: true },
  {
    tab: 'cartaoProtegido',
    title: 'Cartão',
    product: 'Seguro do cartão',
    icon: 'credit-card',
    from: 690,
    isForCompanies: true,
    soldIn: 'Cartões, em “Limite empresarial”',
  },
];

/** The tabs that this customer sees. */
export function groupsFor(customer: Customer) {
  const { mode, pilots, policies, isFarmer = false } = customer;
  const { accounts } = payersOf(customer);
  return INSURANCE_GROUPS.filter(
    ({ tab, isForCompanies = false, isForFarmers, soldIn, needsAccount, pilot }) =>
      policies.some(({ group }) => group === tab) ||
      (!soldIn &&
        isForCompanies === (mode === 'PJ') &&
        (isFarmer || !isForFarmers) &&
        (accounts.length > 0 || !needsAccount) &&
        (!pilot || pilots.includes(pilot))),
  );
}

/** Without an account, a dental plan is paid for the whole year. */
export function writeLeastPrice({ tab, from }: InsuranceGroupRow, customer: Customer): string {
  const isYearly = tab === 'dental' && payersOf(customer).accounts.length === 0;
  return isYearly ? `A partir de ${writeMoney(from * 12)} por ano` : `A partir de ${writeMoney(from)} por mês`;
}

/** What a sale has agreed on. The name of the product comes from its group. */
type SaleTerms = Omit<PolicyTerms, 'owner' | 'product'> & {
  /** The quote that this buys, if the product has quotes. */
  quote?: object;
};

export const groupOf = ({ group }: Pick<Policy, 'group'>) => INSURANCE_GROUPS.find(({ tab }) => tab === group);

/** The customer's policies that haven't ended yet. */
export const policiesOf = ({ clock }: Bank, customer: Customer) => runningPolicies(customer, clock.now());

export function findPolicy(bank: Bank, customer: Customer, id: unknown): Policy {
  const policy = customer.policies.find((each) => each.id === Number(id));
  if (!policy) throw refuse(404, 'Apólice não encontrada');
  if (policy.ends <= bank.clock.now()) throw refuse(404, 'Este seguro já terminou');
  return policy;
}

/** Whoever has signed a dental plan may have bought it only for others. */
export const protectsHolder = ({ people, insures = [], holder }: Policy) =>
  !people || insures.some((one) => Number(one) === Number(holder.document));

/** Days are compared, because customers don't give a time. */
export const isCovered = ({ starts, ends, awaits }: Policy, day: Date) =>
  !awaits && Number(day) >= new Date(starts).setHours(0, 0, 0, 0) && day <= ends;

const AWAITED = {
  vistoria: { word: 'Aguarda vistoria', after: 'da vistoria' },
  pagamento: { word: 'Falta pagar a primeira parcela', after: 'do primeiro pagamento' },
};

/** The home or shop that a policy insures, on one line. */
export const writeHome = ({ textoLogradouro, textoComplemento }: Home) =>
  [textoLogradouro, textoComplemento].filter(Boolean).join(', ');

const missedOf = ({ payments }: Policy) => payments.list.find(({ isMissed }) => isMissed);

/** What every list, card and document says about a policy. `isFine` if it's valid now, and there is nothing to do for that. */
export function stateOf(policy: Policy, now: Date): { word: string; text: string; isFine?: true } {
  const [starts, ends] = [policy.starts, policy.ends].map(dayText);
  if (policy.awaits) {
    const { word } = AWAITED[policy.awaits];
    return { word, text: `${word}. Ainda não vale.` };
  }
  if (policy.ends <= now) return { word: `Terminou em ${ends}`, text: `Terminou em ${ends}` };
  const missed = missedOf(policy);
  if (missed) {
    const word = 'Parcela em atraso';
    return { word, text: `${word}. Sem pagamento até ${dayText(lapsesOn(missed))}, o seguro acaba.` };
  }
  if (!isCovered(policy, now)) return { word: `Começa em ${starts}`, text: `Vale de ${starts} a ${ends}` };
  return { word: 'Vigente', text: `Vigente até ${ends}`, isFine: true };
}

/** Only what happens while the policy is valid is covered, and while this coverage is. */
export function checkCover(policy: Policy, day: Date, coverage?: Policy['coverages'][number]) {
  if (policy.awaits) throw refuse(422, `A cobertura só vale depois ${AWAITED[policy.awaits].after}`);
  if (day > policy.ends) throw refuse(422, `A cobertura só valeu até ${dayText(policy.ends)}`);
  const starts = coverage?.starts ?? policy.starts;
  if (!isCovered({ ...policy, starts }, day)) throw refuse(422, `A cobertura só vale a partir de ${dayText(starts)}`);
}

/** Before the first payment nothing can be changed, and nothing cancelled that would be paid back. */
export function findPaidPolicy(bank: Bank, customer: Customer, id: unknown): Policy {
  const policy = findPolicy(bank, customer, id);
  if (policy.awaits === 'pagamento') throw refuse(422, 'Falta pagar a primeira parcela deste seguro');
  return policy;
}

/** What the policy was waiting for has happened. `news` is what the customer is told about that. */
export function startCover(bank: Bank, policy: Policy, news: string) {
  if (policy.ends <= bank.clock.now()) return;
  bank.beginCover(policy);
  const since = policy.starts > bank.clock.now() ? `vale a partir de ${dayText(policy.starts)}` : 'já está valendo';
  const mensagem = `Seu ${policy.product.toLowerCase()} ${since}.`;
  const told = { titulo: news, mensagem, opens: { opr: 'InsuranceCentral', activeTab: policy.group }, about: policy.payments };
  notify(bank, policy.owner, { ...CATEGORIES.notice, ...told });
}

/** How long the insurer waits for the first payment. */
const DAYS_TO_PAY = 30;

/** The last day for the first payment. */
export const payableUntil = ({ signedOn }: Policy) => shift(signedOn, DAYS_TO_PAY, 'd');

/** If the first payment doesn't arrive, there is no insurance. `refusePayment` makes sure that nobody can pay for it later. */
export function expireUnpaid(bank: Bank, policy: Policy, refusePayment: () => void) {
  policy.refusePayment = refusePayment;
  bank.clock.at(payableUntil(policy), () => {
    if (policy.awaits !== 'pagamento' || policy.ends <= bank.clock.now()) return;
    bank.endPolicy(policy);
    const mensagem = `A primeira parcela do seu ${policy.product.toLowerCase()} não foi paga.`;
    notify(bank, policy.owner, {
      ...CATEGORIES.notice,
      titulo: 'Proposta cancelada',
      mensagem,
      opens: { opr: 'InsuranceCentral', activeTab: policy.group },
      about: policy.payments,
    });
  });
}

const RENEWABLE_DAYS = 60;

export const isRenewable = ({ clock }: Bank, policy: Policy) =>
  Boolean(groupOf(policy)?.isRenewed) &&
  !policy.renewedBy &&
  !missedOf(policy) &&
  policy.ends > clock.now() &&
  policy.ends < shift(clock.now(), RENEWABLE_DAYS, 'd');

/** The loans that can be insured: until the last instalment, so not after it. The premium is debited from an account. */
export const insurableLoansOf = (bank: Bank, customer: Customer) =>
  payersOf(customer).accounts.length === 0
    ? []
    : customer.loans.filter(
        (loan) =>
          isRunning(loan) &&
          lastDue(loan) > bank.clock.now() &&
          loan.line.code !== FINANCING_LINE &&
          !policiesOf(bank, customer).some(({ protects }) => protects === loan),
      );

/** Whether the customer can buy this type of insurance in the app. */
export const mayHire = (
  bank: Bank,
  customer: Customer,
  { isSoldByPhone, soldIn, isForCompanies, needsLoan }: InsuranceGroupRow,
) =>
  !isSoldByPhone &&
  !soldIn &&
  (isForCompanies ? customer.mode === 'PJ' : isInsurable(customer)) &&
  (!needsLoan || insurableLoansOf(bank, customer).length > 0);

/** Only adults can be insured, not companies or minors. */
export const isInsurable = ({ mode, guardians }: Customer) => mode !== 'PJ' && guardians.length === 0;

export const payersOf = ({ accounts, cards }: Customer) => ({
  accounts: accounts.filter(({ type }) => type !== KovAccountType.POUPANCA && type !== KovAccountType.CONTA_SALARIO),
  savings: accounts.filter(({ type }) => type === KovAccountType.POUPANCA),
  cards: creditCardsOf({ cards }),
});

/** For insurers that don't let the customer choose: the account in use, whose balance they have read. */
export const debitAccountOf = (customer: Customer) => payersOf(customer).accounts.find((each) => each === accountInUse(customer));

type Asker = Pick<CustomerVisit<unknown>, 'bank' | 'customer'>;

/** Whether the customer has what this form of payment needs. Slips and other cards are for everybody. */
export function canPayBy(asker: Asker, form: number): boolean {
  const { accounts, savings } = payersOf(asker.customer);
  const needed: Record<number, unknown[] | undefined> = {
    [PaymentMethodCode.DEBITO]: accounts,
    [PaymentMethodCode.CREDITO]: offeredCards(asker),
    [PaymentMethodCode.POUPANCA]: savings,
  };
  return needed[form]?.length !== 0;
}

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

const DAYS_TO_BUY_AGAIN = 30;

/**
 * So that there is no gap, the same can be insured again some weeks before its insurance ends, and the next one begins when it does. Homes
 * have a renewal of their own.
 */
export const endingPolicyOf = (bank: Bank, owner: Customer, terms: Pick<SaleTerms, 'group' | 'insures'>): Policy | undefined =>
  policiesOf(bank, owner).find(
    (each) =>
      each.group === terms.group &&
      !groupOf(each)?.isRenewed &&
      !each.renewedBy &&
      !each.awaits &&
      each.insures?.some((one) => terms.insures?.includes(one)) &&
      each.ends < shift(bank.clock.now(), DAYS_TO_BUY_AGAIN, 'd'),
  );

const conditionsOf = ({ plan, months, place, coverages }: SaleTerms) => [
  `Plano ${plan}${months ? `, por ${months} meses` : ''}`,
  ...(place ? [`Endereço segurado: ${writeHome(place)}`] : []),
  ...coverages.map(({ name, amount }) => `${name}: ${writeMoney(amount)}`),
];

/** Charges the first premium and creates the policy. If something is wrong, it fails without changing anything. */
export function issuePolicy(bank: Bank, owner: Customer, { quote, ...terms }: SaleTerms): Policy {
  const { renews = endingPolicyOf(bank, owner, terms), starts = renews?.ends } = terms;
  const said = { product: groupOf(terms)?.product ?? 'Seguro', conditions: conditionsOf(terms) };
  const issue = () => bank.insure({ ...terms, ...said, renews, starts, owner });
  return quote ? takeUp(owner, 'cotação', quote, issue) : issue();
}

export const HEIRS = [
  {
    nomeBeneficiarioContrato: 'Meus herdeiros legais',
    codigoNivelParentescoBeneficiarioContrato: '',
    percentualParticipacaoBeneficiarioContrato: 100,
  },
];

/** For a card whose number the customer has typed. A virtual card has its own limit and end, so it can't pay for a contract. */
export function typedCard(customer: Customer, number: string): Payer {
  const own = findOwnPlastic(customer, number);
  if (!own) return { elsewhere: `Cartão de outro banco, final ${number.slice(-4)}` };
  if (own.plastic === own.card) return { card: own.card };
  throw refuse(422, 'Este cartão não pode pagar', { providencia: `Escolha o ${nameOfCard(own.card)}, a que ele pertence.` });
}

/** The premium is part of a loan. */
export const PAID_WITH_LOAN: Payer = { elsewhere: 'Junto com o empréstimo' };

/** Insures a loan that already contains the premium. */
export function insureWithLoan(
  bank: Bank,
  loan: Loan,
  {
    coverages = [{ name: 'Morte ou invalidez', amount: loan.total }],
    ...terms
  }: Pick<SaleTerms, 'premiums'> & Partial<SaleTerms>,
): Policy {
  return issuePolicy(bank, loan.owner, {
    group: 'credito',
    plan: `da operação ${loan.contract}`,
    coverages,
    assistances: [],
    payer: PAID_WITH_LOAN,
    isFirstPaid: true,
    protects: loan,
    beneficiaries: HEIRS,
    ...terms,
  });
}

/** A PDF in the insurer's public file storage. */
export const storedDocument = (path: string, title: string, lines: string[]): Answer => ({
  operation: { method: 'GET', path: `/documentos/tervida/${path}` },
  forAnyone: true,
  give: () => drawTextPdf(title, lines),
});

const DAYS_TO_REMIND = 20;
/** A premium that hasn't been paid for so long probably won't be, unless the customer does something. */
const DAYS_TO_WARN = 15;

/** What customers can do to stay insured. */
function adviceFor(policy: Policy): string {
  const { isRenewed, isSoldByPhone, soldIn } = groupOf(policy) ?? {};
  if (isRenewed) return 'Você já pode renovar em “Meus seguros”.';
  if (isSoldByPhone) return 'Para continuar com ele, fale com a seguradora.';
  if (soldIn) return `Depois disso, você pode contratar de novo em ${soldIn}.`;
  return policy.insures
    ? 'Se você contratar de novo antes disso, o próximo começa nesse dia.'
    : 'Para continuar protegido, contrate de novo.';
}

export const notices: FeatureSandbox['notices'] = ({ customers, clock }) =>
  Object.values(customers).flatMap((customer) =>
    customer.policies.flatMap((policy) => {
      const { id, product, ends, lapsedOn, endedEarly, renewedBy, awaits, protects } = policy;
      const notice = {
        ...CATEGORIES.notice,
        to: addresseeOf(customer, policy.payments),
        opens: { opr: 'InsuranceCentral', activeTab: policy.group },
      };
      if (lapsedOn) {
        const mensagem = `Uma parcela do ${product.toLowerCase()} ficou 30 dias sem pagamento.`;
        return [{ ...notice, code: `A${id}-lapsed`, date: lapsedOn, titulo: 'Seu seguro acabou', mensagem }];
      }
      const missed = missedOf(policy);
      const warnOn = missed && shift(missed.date, DAYS_TO_WARN, 'd');
      if (warnOn && warnOn <= clock.now() && ends > clock.now()) {
        const mensagem = `Falta a parcela de ${dayText(missed.date)} do ${product.toLowerCase()}, ${writeMoney(missed.amount)}. Se ela não for paga até ${dayText(lapsesOn(missed))}, o seguro acaba.`;
        return [
          { ...notice, code: `A${id}-late-${dayText(missed.date)}`, date: warnOn, titulo: 'Seu seguro pode acabar', mensagem },
        ];
      }
      const date = shift(ends, -DAYS_TO_REMIND, 'd');
      // The insurance of a loan ends with its last instalment.
      if (endedEarly || renewedBy || awaits || protects || date > clock.now()) return [];
      const mensagem = `O ${product.toLowerCase()} vale até ${dayText(ends)}. ${adviceFor(policy)}`;
      return [{ ...notice, code: `A${id}-ending`, date, titulo: 'Seu seguro está acabando', mensagem }];
    }),
  );
