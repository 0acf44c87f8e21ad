import { DateUtil } from '@/core/date';
import { onlyDigits } from '@/core/text';
import {
  type Account,
  type Bank,
  type Customer,
  type Entry,
  foreign,
  foreignCents,
  holderOf,
  moneyIn,
  refuse,
  type Scheduled,
} from '@/sandbox';
import { CODIGO_ESTADOS_UNIDOS } from '../../../exchange/codes';
import { changeInto, DOLLAR, newNumber, receive } from '../../../exchange/register/sandbox';
import { keyOf, say } from '../../frame/sandbox';
import { findAmong } from '../beneficiary/rules';
import type { Beneficiary, Draft } from '../draft';
import { kindOfTransfer, PURPOSES, TO_BRAZIL } from '../kinds';
import type { ReadyTransfer, TransferData } from '../operations';
import { type Deal, dealOf, exchanged } from '../rates/sandbox';
import { BENEFICIARIES } from './known';

const DAY = 'YYYY-MM-DD';
const WIRE = 'Wire transfer';
/** The account entries that count as transfers. */
const TRANSFERS = [WIRE, 'Transfer', 'Rent'];

/** In cents, by type code. */
const FEES: Record<number, number> = { 1: 0, 2: 1_500, 3: 3_500 };
/** In cents. Above this amount, the beneficiary must be a saved one. */
const KNOWN_ONLY = 1_000_000;

interface Booked {
  transfer: ReadyTransfer;
  account: Account;
  isConfirmed?: boolean;
  /** Only for transfers to the bank in Brazil. */
  purpose?: (typeof PURPOSES)[number];
  /** Calculates the amounts at today's rate. */
  quote(): Amounts;
}

type Amounts = Pick<ReadyTransfer, keyof ReturnType<typeof exchanged> | 'valorTarifa' | 'valorTotalTransferencia'>;

const amountsOf = (deal: Deal, fee: number, { currency }: Account, received: string): Amounts => ({
  ...exchanged(deal, currency, received),
  valorTarifa: foreign(fee),
  valorTotalTransferencia: foreign(deal.debit + fee),
});

type Order = Pick<Draft, 'codigoTipoTransferencia' | 'moedaTransferencia' | 'beneficiario' | 'dataValor'>;

function write(contract: string, deal: Deal, fee: number, account: Account, order: Order): ReadyTransfer {
  return {
    textoContrato: contract,
    codigoTipoTransferencia: order.codigoTipoTransferencia,
    descricaoTipoTransferencia: (kindOfTransfer(order) ?? TO_BRAZIL).label,
    dataTransferencia: order.dataValor,
    transferenciaAgendadaFutura: false,
    beneficiario: order.beneficiario,
    ...amountsOf(deal, fee, account, order.moedaTransferencia),
  };
}

/** What the customer has ordered in the app, by number. */
export const registerOf = ({ records }: Customer) => records('transfers abroad', () => new Map<string, Booked>());

const today = (bank: Bank) => DateUtil.format(bank.clock.now(), DAY);

/** Stores a transfer until the customer confirms it. */
export function prepare(data: TransferData, customer: Customer, account: Account, bank: Bank): ReadyTransfer {
  const { codigoTipoTransferencia, beneficiario, moedaTransferencia, valorTransferencia, dataValor } = data;
  const { indicadorOrigemMoedaDebito: side } = data;
  const fee = FEES[codigoTipoTransferencia];
  // If the customer has chosen what leaves the account, that includes the fee.
  const exchangedAmount = foreignCents(valorTransferencia) - (side === 'D' ? fee : 0);
  const dealToday = () => dealOf(bank, exchangedAmount, side, account.currency, moedaTransferencia);
  const deal = dealToday();
  const isKnown = findAmong(BENEFICIARIES, beneficiario);
  const no = (portuguese: string, english: string) => refuse(422, say(customer, portuguese, english));

  if (fee === undefined || deal.debit <= 0) throw no('Transferência inválida', 'Invalid transfer');
  if (!beneficiario.textoIdentificadorBanco || !beneficiario.textoContaBeneficiario)
    throw no('Informe o banco e a conta do beneficiário', 'Enter the bank and the account of the beneficiary');
  if (codigoTipoTransferencia === 1 && !findInside(beneficiario, customer))
    throw no('Conta do beneficiário não encontrada', 'We could not find the account of the beneficiary');
  const here = accountHere(data, customer, bank);
  if (here === account) throw no('Esta é a conta que paga. Escolha outra.', 'This is the account that pays. Choose another one.');
  if (kindOfTransfer(data) === TO_BRAZIL && !here) throw no('Agência ou conta não encontrada', 'Branch or account not found');
  if (here && here.currency !== moedaTransferencia)
    throw no('A conta do beneficiário é de outra moeda', 'The account of the beneficiary is in another currency');
  if (deal.debit > KNOWN_ONLY && !isKnown)
    throw no(
      'Acima de US$ 10.000,00 só transferimos para beneficiários cadastrados',
      'Above US$ 10,000.00 we only transfer to registered beneficiaries',
    );
  // Accept yesterday's date too, because of time zones.
  if (dataValor < DateUtil.subtract(bank.clock.now(), 1, 'd', DAY))
    throw no('Escolha uma data a partir de hoje', 'Choose today or a later date');
  if (dataValor <= today(bank) && deal.debit + fee > account.balance) throw no('Saldo insuficiente', 'Insufficient funds');

  const register = registerOf(customer);
  const contract = `${keyOf(account).siglaAgencia}${String(register.size + 1).padStart(7, '0')}`;
  // An account of this bank is written as the bank knows it, whatever the customer has typed.
  const order = here ? { ...data, beneficiario: { ...beneficiario, ...written(here, data) } } : data;
  const transfer = write(contract, deal, fee, account, order);
  const quote = () => amountsOf(dealToday(), fee, account, moedaTransferencia);
  const purpose = PURPOSES.find(({ label }) => label === data.referenciaTransferenciaBrasil);
  register.set(contract, { transfer, account, quote, purpose });
  return transfer;
}

const written = (account: Account, order: Pick<Draft, 'codigoTipoTransferencia'>): Partial<Beneficiary> => ({
  nomeBeneficiario: holderOf(account).name,
  textoContaBeneficiario: account.number,
  ...(kindOfTransfer(order) === TO_BRAZIL && { textoAgenciaBeneficiario: account.branch }),
});

const findInside = ({ textoIdentificadorBanco, textoContaBeneficiario = '' }: Beneficiary, { accounts }: Customer) =>
  accounts.find(
    (account) =>
      keyOf(account).siglaAgencia === textoIdentificadorBanco &&
      onlyDigits(account.number) === onlyDigits(textoContaBeneficiario),
  );

/** The beneficiary's account if it's at this bank, here or in Brazil. */
function accountHere(order: Pick<Draft, 'codigoTipoTransferencia' | 'beneficiario'>, customer: Customer, bank: Bank) {
  const { beneficiario } = order;
  if (order.codigoTipoTransferencia === 1) return findInside(beneficiario, customer);
  if (kindOfTransfer(order) !== TO_BRAZIL) return undefined;
  return bank.findAccount({ branch: beneficiario.textoAgenciaBeneficiario, number: beneficiario.textoContaBeneficiario });
}

/** Carries out the transfer. Confirming again has no further effect. */
export function carryOut(booked: Booked, bank: Bank): void {
  const { transfer, account, isConfirmed, quote } = booked;
  if (isConfirmed) return;
  const isForToday = transfer.dataTransferencia <= today(bank);
  const { valorTotalTransferencia: debit, valorCredito: credit } = quote();
  // Only what is scheduled leaves at a rate that the customer hasn't read.
  if (isForToday && (debit !== transfer.valorTotalTransferencia || credit !== transfer.valorCredito))
    throw refuse(
      422,
      say(
        account.owner,
        'A cotação mudou. Faça a transferência de novo, pelo valor de hoje.',
        'The exchange rate has changed. Start the transfer again, at the rate of today.',
      ),
    );
  const { beneficiario, textoContrato: reference } = transfer;
  const inside = transfer.codigoTipoTransferencia === 1 ? accountHere(transfer, account.owner, bank) : undefined;
  const order = {
    from: account,
    to: inside,
    ...moneyIn(transfer.valorTotalTransferencia, transfer.nomeMoedaDebito),
    description: inside ? 'Transfer' : WIRE,
    counterpart: beneficiario.nomeBeneficiario,
    reference,
  };
  if (isForToday) {
    bank.move(order);
    transfer.dataTransferencia = today(bank);
    deliver(booked, bank);
  } else {
    bank.schedule({
      ...order,
      date: DateUtil.newDate(transfer.dataTransferencia),
      isCancellable: true,
      // The customer has agreed to the exchange rate of that day.
      amountOn: () => moneyIn(Object.assign(transfer, quote()).valorTotalTransferencia, account.currency).amount,
      onEnd(ending) {
        transfer.transferenciaAgendadaFutura = false;
        if (ending === 'done') deliver(booked, bank);
      },
    });
    transfer.transferenciaAgendadaFutura = true;
  }
  booked.isConfirmed = true;
}

/** If the beneficiary has an account at the bank in Brazil, the money arrives there. */
function deliver({ transfer, account, purpose = PURPOSES[0] }: Booked, bank: Bank) {
  if (kindOfTransfer(transfer) !== TO_BRAZIL) return;
  const to = accountHere(transfer, account.owner, bank);
  if (!to) return;
  const remittance = {
    number: newNumber(bank),
    party: holderOf(account).name,
    currency: DOLLAR,
    country: CODIGO_ESTADOS_UNIDOS,
    foreign: foreignCents(transfer.valorDebito),
    total: moneyIn(transfer.valorCredito, transfer.nomeMoedaCredito).amount,
    nature: { code: Number(purpose.id), name: purpose.label },
  };
  receive(bank, to, remittance, transfer.textoContrato);
}

/** What the bank does by itself, such as the rent, has no number of its own. Entries and plans are counted apart. */
const contractOf = ({ reference, id }: Pick<Entry, 'reference' | 'id'>, account: Account, series: 8 | 9) =>
  reference ?? `${keyOf(account).siglaAgencia}${series}${String(id).padStart(6, '0')}`;

/**
 * Older transfers and the rent exist only as entries of the account, past or scheduled, so create their details from these. The
 * fee is part of the amount.
 */
function transferOf(
  { id, date, amount, counterpart }: Pick<Entry, 'id' | 'date' | 'amount' | 'counterpart'>,
  contract: string,
  account: Account,
  bank: Bank,
): ReadyTransfer {
  const known = BENEFICIARIES.find(({ nomeBeneficiario }) => nomeBeneficiario === counterpart) ?? BENEFICIARIES[id % 2 ? 0 : 2];
  const fee = FEES[known.codigoTipoTransferencia];
  const debit = Math.abs(amount) - fee;
  const deal = { debit, credit: changeInto(bank, debit, { from: account.currency, to: known.moedaTransferencia, day: date }) };
  const order = { ...known, beneficiario: known, dataValor: DateUtil.format(date, DAY) };
  return write(contract, deal, fee, account, order);
}

/** Newest first. */
export function sentTransfers(account: Account, bank: Bank): ReadyTransfer[] {
  const register = registerOf(account.owner);
  return account.entries
    .filter(({ description, amount }) => TRANSFERS.includes(description) && amount < 0)
    .map((entry) => {
      const contract = contractOf(entry, account, 9);
      return register.get(contract)?.transfer ?? transferOf(entry, contract, account, bank);
    })
    .reverse();
}

/** The list of an account also contains what others will send to it. */
const plansOf = (account: Account) =>
  account.scheduled.filter(({ from, description }) => from === account && TRANSFERS.includes(description));

/** Next one first. */
export function plannedTransfers(account: Account, bank: Bank): ReadyTransfer[] {
  const register = registerOf(account.owner);
  return plansOf(account).map((plan) => {
    const contract = contractOf(plan, account, 8);
    const transfer = register.get(contract)?.transfer ?? transferOf(plan, contract, account, bank);
    return { ...transfer, transferenciaAgendadaFutura: true };
  });
}

/** The scheduled transfer with this number, until it's carried out. */
export const planOf = ({ accounts }: Customer, contract: string): Scheduled | undefined =>
  accounts.flatMap((account) => plansOf(account).filter((plan) => contractOf(plan, account, 8) === contract))[0];

export function findTransfer(contract: string, customer: Customer, bank: Bank): { transfer: ReadyTransfer; account: Account } {
  for (const account of customer.accounts) {
    const all = [...plannedTransfers(account, bank), ...sentTransfers(account, bank)];
    const transfer = all.find(({ textoContrato }) => textoContrato === contract);
    if (transfer) return { transfer, account };
  }
  throw refuse(404, say(customer, 'Transferência não encontrada', 'Transfer not found'));
}
