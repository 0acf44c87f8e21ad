import { isValidCnpj, OWN_BANK } from '@/core/text';
import { HEIRS, insureWithLoan, issuePolicy, PAID_WITH_LOAN } from '@/insurance/policies/sandbox';
import {
  addUp,
  type Bank,
  type Customer,
  cents,
  checkArrears,
  dayText,
  isRunning,
  type Loan,
  type LoanTerms,
  lastDue,
  numberFor,
  partOf,
  RURAL_LINE,
  reais,
  refuse,
} from '@/sandbox';
import { guarantorsOf } from '../../rural/guarantors/sandbox';
import { coveragesOf, objectOf } from '../../rural/insurance/sandbox';
import {
  creditNameOf,
  duesLeft,
  findOperation,
  isLate,
  type KeptInsurance,
  type KeptOperation,
  nextReleaseOf,
  premiumOf,
  type ReleaseInstalment,
  ruralCreditOf,
  termsOfRelease,
} from '../../rural/register/sandbox';
import { findSellerAccount, paySeller, reachesSeller, sellerNamed } from '../../shared/seller/sandbox';
import { formatNumberWithDigit, readAccount } from '../accounts';
import { DisplayStep, InsuranceAction, MovementForm } from '../codes';
import type { AllowedRecipientType, Beneficiary, CreditDestination, CreditedAccount } from '../records';
import type { SavedDestination, SavedEnterprise } from '../request/save';

/** An insurance of the contract that is debited when the first part of the credit arrives. */
interface Premium {
  insurance: KeptInsurance;
  amount: number;
}

interface Signed {
  terms: LoanTerms;
  on: Date;
  premiums: Premium[];
}

/** A release request in the sandbox. */
export interface KeptRelease {
  number: number;
  /** Increases with every change. A signature is valid for only one version. */
  version: number;
  operation: number;
  /** The number of the loan that it becomes. */
  contract: string;
  step: number;
  /** The branch checks one of the recipients first. */
  isAtBranch: boolean;
  /** A guarantor has to sign after the customer. */
  awaitsGuarantor: boolean;
  destinations: { instalment: number; destination: CreditDestination }[];
  /** The chosen values of `InsuranceAction`. Undefined if the loan can't be insured. */
  insurance?: number[];
  signed?: Signed;
}

export const LEAST = 10_000;
/** Debited when the credit has arrived: nobody needs money to get some. */
export const FEE = 4_800;
const MOST_WITHOUT_GUARANTOR = 5_000_000;
const MOST_DESTINATIONS = 3;
const CAREFUL_BRANCH = '9999';
const SECONDS = 10;

/** `codigoChaveControleTransacao` identifies what the customer has seen: this version of the request, and what it costs on this day. */
export const controlKeyOf = ({ clock }: Bank, { number, version }: KeptRelease) => `${number}/${version}/${dayText(clock.now())}`;

export const releasesOf = ({ records }: Customer) => records('rural releases', (): KeptRelease[] => []);

export const releaseUnderWay = (customer: Customer, operation: number) =>
  releasesOf(customer).find((each) => each.operation === Number(operation) && each.step !== DisplayStep.RELEASED);

export function findRelease(customer: Customer, number: number): KeptRelease {
  const found = releasesOf(customer).find((each) => each.number === Number(number));
  if (!found) throw refuse(404, 'Solicitação não encontrada');
  return found;
}

/** Instalments that are due for release and still have money left. There are none once the whole loan has to be paid back. */
export function openInstalments({ clock }: Bank, operation: KeptOperation) {
  const now = clock.now();
  if (duesLeft(operation, now).length === 0) return [];
  return operation.releases.filter(({ from, amount, released }) => from <= now && released < amount);
}

export const leftOf = ({ amount, released }: ReleaseInstalment) => amount - released;
/** The smallest amount for one recipient. If less than that is left, it can be released too. */
export const leastOf = (instalment: ReleaseInstalment) => Math.min(LEAST, leftOf(instalment));
export const amountOf = ({ destinations }: Pick<KeptRelease, 'destinations'>) =>
  addUp(destinations.map(({ destination }) => cents(destination.valorDestinacaoCredito)));

/** The customer's loans with something to release or to follow. */
export const releasableOperations = (bank: Bank, customer: Customer) =>
  ruralCreditOf(bank, customer).operations.filter(
    (operation) => openInstalments(bank, operation).length > 0 || releaseUnderWay(customer, operation.number),
  );

/** The account for all rural loans, also if the customer is using another one. */
const linkedAccountOf = ({ accounts }: Customer) => accounts.at(0);

/** The borrower, with the account linked to all of their loans. */
export function borrowerOf(customer: Customer): Beneficiary & CreditedAccount {
  const account = linkedAccountOf(customer);
  if (!account) throw refuse(422, 'Você precisa de uma conta corrente');
  return {
    ...readAccount(Number(OWN_BANK.code), account.branch, account.number),
    codigoTipoBeneficiarioCredito: 1,
    numeroIdentificadorBeneficiarioCredito: customer.mainHolder.document,
    nomeBeneficiarioCredito: customer.mainHolder.name,
  };
}

const form = (codigoFormaMovimentacaoPermitido: number, textoDescricaoFormaMovimentacao: string) => ({
  codigoFormaMovimentacaoPermitido,
  textoDescricaoFormaMovimentacao,
});
const ownAccount = form(MovementForm.CURRENT_ACCOUNT_CREDIT_KOV, 'Crédito em conta na Kovara');

const RecipientKind = { BORROWER: 1, SUPPLIER: 2 };

export const recipientTypes = (): AllowedRecipientType[] => [
  {
    codigoTipoDestinatarioPermitido: RecipientKind.BORROWER,
    textoDescricaoTipoDestinatario: 'Você',
    nomeIconeExibicao: 'user',
    formasMovimentacaoPermitidas: [
      form(MovementForm.CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION, 'Conta ligada ao contrato'),
      ownAccount,
    ],
  },
  {
    codigoTipoDestinatarioPermitido: RecipientKind.SUPPLIER,
    textoDescricaoTipoDestinatario: 'Fornecedor',
    nomeIconeExibicao: 'building',
    formasMovimentacaoPermitidas: [form(3, 'Crédito na conta do fornecedor')],
  },
];

/** Suggests the borrower's own account for each instalment. For the last instalment, no other recipient is possible. */
export function usualDestination(
  customer: Customer,
  { releases }: KeptOperation,
  instalment: ReleaseInstalment,
): CreditDestination {
  const [type] = recipientTypes();
  const [linked] = type.formasMovimentacaoPermitidas;
  const isFree = instalment.number < releases.length;
  return {
    ...borrowerOf(customer),
    numeroSequencialDestinacaoSolicitacao: 1,
    codigoControleDestinacaoCredito: 1,
    valorDestinacaoCredito: reais(leftOf(instalment)),
    codigoTipoDestinatario: type.codigoTipoDestinatarioPermitido,
    textoDescricaoTipoDestinatario: type.textoDescricaoTipoDestinatario,
    codigoFormaMovimentacao: linked.codigoFormaMovimentacaoPermitido,
    textoDescricaoFormaMovimentacao: linked.textoDescricaoFormaMovimentacao,
    nomeIconeExibicao: type.nomeIconeExibicao,
    cenarioDestinacao: {
      selecaoRealizada: false,
      permiteAlteracaoInformacoes: isFree,
      permiteAlteracaoValor: isFree,
      permiteExclusao: false,
      permiteAnotacaoCredito: false,
    },
  };
}

export const mostDestinations = ({ releases }: KeptOperation, { number }: ReleaseInstalment) =>
  number < releases.length ? MOST_DESTINATIONS : 1;

/** The account's holder, whose name must match the document. */
export function holderOf(
  bank: Bank,
  customer: Customer,
  named: CreditedAccount & Pick<Beneficiary, 'numeroIdentificadorBeneficiarioCredito'>,
): Beneficiary {
  const document = named.numeroIdentificadorBeneficiarioCredito || customer.mainHolder.document;
  const seller = { ...sellerAccount(named), document };
  const isLeftToBranch = seller.agency === CAREFUL_BRANCH && !OWN_BANK.is(seller.bankCode);
  if (!isLeftToBranch && !reachesSeller(bank, seller)) {
    const isOwn = document === customer.mainHolder.document;
    throw refuse(422, isOwn ? 'Esta conta não está no seu nome' : 'A conta não está no nome de quem recebe');
  }
  return {
    codigoTipoBeneficiarioCredito: isValidCnpj(document) ? 2 : 1,
    numeroIdentificadorBeneficiarioCredito: document,
    nomeBeneficiarioCredito: sellerNamed(bank, document).name,
  };
}

const sellerAccount = (account: CreditedAccount) => ({
  bankCode: Number(account.codigoInstituicaoFinanceiraCredito),
  agency: account.codigoAgenciaCredito,
  account: formatNumberWithDigit(account.numeroContaCredito, account.digitoVerificadorContaCredito),
});

function keep(bank: Bank, customer: Customer, saved: SavedDestination): CreditDestination {
  const type = recipientTypes().find((each) => each.codigoTipoDestinatarioPermitido === saved.codigoTipoDestinatario);
  const paid = type?.formasMovimentacaoPermitidas.find(
    (each) => each.codigoFormaMovimentacaoPermitido === saved.codigoFormaMovimentacao,
  );
  if (!type || !paid) throw refuse(422, 'Este destino não é permitido para o seu crédito');
  return {
    ...saved,
    ...holderOf(bank, customer, saved),
    digitoVerificadorAgenciaCredito: findSellerAccount(bank, sellerAccount(saved))?.branch.split('-')[1],
    numeroSequencialDestinacaoSolicitacao: saved.codigoControleDestinacaoCredito,
    valorDestinacaoCredito: Number(saved.valorDestinacaoCredito),
    textoDescricaoTipoDestinatario: type.textoDescricaoTipoDestinatario,
    textoDescricaoFormaMovimentacao: paid.textoDescricaoFormaMovimentacao,
    nomeIconeExibicao: type.nomeIconeExibicao,
    cenarioDestinacao: {
      selecaoRealizada: true,
      permiteAlteracaoInformacoes: true,
      permiteAlteracaoValor: true,
      permiteExclusao: saved.codigoControleDestinacaoCredito > 1,
    },
  };
}

/** The bank checks the amounts too, whatever the app has calculated. */
function check(bank: Bank, customer: Customer, operation: KeptOperation, destinations: KeptRelease['destinations']) {
  checkArrears(customer, bank.clock.now());
  if (isLate(bank, customer, operation))
    throw refuse(422, 'Este contrato tem uma parcela vencida', { providencia: 'Pague o que venceu em “Meus empréstimos”.' });
  if (destinations.length === 0) throw refuse(422, 'Escolha para quem vai o crédito');
  const open = openInstalments(bank, operation);
  for (const number of new Set(destinations.map(({ instalment }) => instalment))) {
    const instalment = open.find((each) => each.number === number);
    if (!instalment) throw refuse(422, 'Esta parcela ainda não pode ser liberada');
    const own = destinations.filter((each) => each.instalment === number);
    if (own.some((each) => amountOf({ destinations: [each] }) < leastOf(instalment))) throw refuse(422, 'Valor abaixo do mínimo');
    if (amountOf({ destinations: own }) > leftOf(instalment)) throw refuse(422, 'Valor acima do disponível na parcela');
    if (own.length > mostDestinations(operation, instalment)) throw refuse(422, 'Há destinos demais nesta parcela');
  }
}

export function addRelease(bank: Bank, customer: Customer, operation: KeptOperation, given: Partial<KeptRelease>): KeptRelease {
  const release: KeptRelease = {
    number: numberFor(bank, 'rural release', 9_000),
    version: 1,
    operation: operation.number,
    contract: nextReleaseOf(customer, operation),
    step: DisplayStep.REQUEST_REGISTRY_STEP,
    isAtBranch: false,
    awaitsGuarantor: false,
    destinations: [],
    insurance: operation.item.isLivestock ? undefined : [InsuranceAction.RELEASE_INSURANCE_ACTION_VALUE],
    ...given,
  };
  check(bank, customer, operation, release.destinations);
  releasesOf(customer).unshift(release);
  return release;
}

const checkChangeable = (release: KeptRelease | undefined) => {
  if (release && release.step >= DisplayStep.WITH_THE_BANK) throw refuse(422, 'Esta liberação já está com o banco');
};

/** Replaces whatever was saved before. */
export function saveRelease(bank: Bank, customer: Customer, number: number, saved: SavedEnterprise[]): KeptRelease {
  const operation = findOperation(bank, customer, number);
  const destinations = saved.flatMap(({ subcontratosOperacao }) =>
    subcontratosOperacao.flatMap(({ parcelasLiberacao }) =>
      parcelasLiberacao.flatMap(({ numeroParcelaLiberacao: instalment = 0, destinacoesCredito }) =>
        destinacoesCredito.map((each) => ({ instalment, destination: keep(bank, customer, each) })),
      ),
    ),
  );
  const known = releaseUnderWay(customer, number);
  checkChangeable(known);
  if (!known) return addRelease(bank, customer, operation, { destinations });
  check(bank, customer, operation, destinations);
  return Object.assign(known, { destinations, version: known.version + 1, step: DisplayStep.REQUEST_REGISTRY_STEP });
}

const later = (bank: Bank, job: () => void) => bank.clock.at(new Date(bank.clock.now().getTime() + SECONDS * 1000), job);

/** Makes the bank check the request. It takes longer if a recipient has an account at `CAREFUL_BRANCH` of another bank. */
export function advance(bank: Bank, release: KeptRelease) {
  checkChangeable(release);
  release.step = DisplayStep.SIGNATURE;
  release.isAtBranch = release.destinations.some(({ destination }) => destination.codigoAgenciaCredito === CAREFUL_BRANCH);
  if (release.isAtBranch) later(bank, () => (release.isAtBranch = false));
}

/** What the insurance of the debt costs. */
export const lenderPriceOf = (release: Pick<KeptRelease, 'destinations'>) => partOf(amountOf(release), 35, 10_000);

/** Only if the customer has chosen it. */
export const hasLenderInsurance = ({ insurance }: Pick<KeptRelease, 'insurance'>) =>
  insurance !== undefined && !insurance.includes(InsuranceAction.RELEASE_INSURANCE_ACTION_VALUE);

/** Financed with the loan. */
const lenderPremiumOf = (release: KeptRelease) => (hasLenderInsurance(release) ? lenderPriceOf(release) : 0);

/** What the customer pays for insurances with this release. Those that are financed are part of the loan instead. */
export function premiumsOf(operation: KeptOperation, { signed }: KeptRelease): Premium[] {
  if (signed) return signed.premiums;
  if (operation.releases.some(({ released }) => released > 0)) return [];
  return (operation.insurances ?? [])
    .filter(({ isFinanced }) => !isFinanced)
    .map((insurance) => ({ insurance, amount: premiumOf(operation, insurance) }));
}

export function termsOf(operation: KeptOperation, release: KeptRelease, today: Date): LoanTerms {
  const terms = termsOfRelease(operation, amountOf(release), today);
  const fee = FEE + addUp(premiumsOf(operation, release).map(({ amount }) => amount));
  return { ...terms, premium: (terms.premium ?? 0) + lenderPremiumOf(release), fee };
}

/** Reserves the money at once. It arrives when the bank has finished its part. */
export function signRelease(bank: Bank, customer: Customer, release: KeptRelease) {
  if (release.step !== DisplayStep.SIGNATURE || release.isAtBranch)
    throw refuse(422, 'Esta liberação não pode ser assinada agora');
  const operation = findOperation(bank, customer, release.operation);
  check(bank, customer, operation, release.destinations);
  const on = bank.clock.now();
  const signed = { terms: termsOf(operation, release, on), on, premiums: premiumsOf(operation, release) };
  const isFirst = operation.releases.every(({ released }) => released === 0);
  for (const each of release.destinations) {
    const instalment = operation.releases.find(({ number }) => number === each.instalment);
    if (instalment) instalment.released += amountOf({ destinations: [each] });
  }
  release.signed = signed;
  release.step = DisplayStep.WITH_THE_BANK;
  release.awaitsGuarantor = amountOf(release) > MOST_WITHOUT_GUARANTOR && guarantorsOf(bank, customer, operation.number).size > 0;
  const finish = () =>
    later(bank, () => {
      const loan = owe(bank, customer, operation, release.contract, signed);
      pay(bank, loan, release);
      const fee = { amount: FEE, description: 'Tarifa de liberação de crédito' };
      bank.schedule({ ...fee, from: loan.account, date: bank.clock.now(), owed: true });
      const { extended } = operation;
      if (extended && extended.on > on) bank.prolong(loan, extended.months);
      if (lenderPremiumOf(release) > 0) insureWithLoan(bank, loan, { premiums: [lenderPremiumOf(release)] });
      if (isFirst) insure(bank, operation, loan);
    });
  if (!release.awaitsGuarantor) return finish();
  later(bank, () => {
    release.awaitsGuarantor = false;
    finish();
  });
}

/** What has been released is a loan with the rate and the dates of the contract. */
function owe(bank: Bank, customer: Customer, operation: KeptOperation, contract: string, { terms, on }: Signed): Loan {
  return bank.lend({
    ...terms,
    signedOn: on,
    owner: customer,
    account: linkedAccountOf(customer),
    line: { code: RURAL_LINE, name: creditNameOf(operation) },
    reference: String(operation.number),
    contract,
    debits: { usesOverdraft: false, paysOverdue: true },
  });
}

/** The crop's insurance is for the whole loan, and begins with the first release. It's either part of that loan or paid now. */
function insure(bank: Bank, operation: KeptOperation, loan: Loan) {
  const { owner: customer } = loan;
  const account = linkedAccountOf(customer);
  for (const insurance of operation.insurances ?? []) {
    const premium = premiumOf(operation, insurance);
    const object = objectOf(operation, insurance);
    const issue = () =>
      void issuePolicy(bank, customer, {
        ...object,
        coverages: coveragesOf(operation, insurance),
        assistances: [],
        beneficiaries: object.group === 'vida' ? HEIRS : undefined,
        premiums: [premium],
        payer: insurance.isFinanced ? PAID_WITH_LOAN : { account },
        isFirstPaid: true,
        ends: lastDue(loan),
      });
    if (insurance.isFinanced) issue();
    else {
      // Without money for the premium, there's no insurance yet.
      bank.schedule({
        from: account,
        amount: premium,
        date: bank.clock.now(),
        description: insurance.name,
        owed: () => (isRunning(loan) ? premium : undefined),
        onEnd: (ending) => ending === 'done' && issue(),
      });
    }
  }
}

function pay(bank: Bank, { owner: customer, contract: reference }: Loan, release: KeptRelease) {
  for (const { destination } of release.destinations) {
    const amount = cents(destination.valorDestinacaoCredito);
    const counterpart = destination.codigoTipoDestinatario === RecipientKind.BORROWER ? 'Kovara' : customer.mainHolder.name;
    const document = destination.numeroIdentificadorBeneficiarioCredito;
    paySeller(
      bank,
      { ...sellerAccount(destination), document },
      { amount, description: 'Crédito rural', counterpart, reference },
    );
  }
  release.step = DisplayStep.RELEASED;
}
