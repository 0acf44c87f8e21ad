import { daysBetween } from '@/core/date';
import { scale } from '@/core/text/decimal';
import {
  type Account,
  allAccounts,
  type Bank,
  type Customer,
  findNamed,
  foreign,
  forHolderOf,
  hasAccount,
  holderOf,
  numberFor,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { CODIGO_ESTADOS_UNIDOS, MOEDA_REAIS, type OperationLetter, PURCHASE, SALE } from '../codes';
import { EstadoRemessa, PENDING, UNDER_ANALYSIS } from '../remittances/states';

// The sandbox's data about currency exchange. Amounts are in hundredths of a real or of another currency.

export const DOLLAR = 220;

/** With the rates of the day on which the bank starts. */
const firstRates = [
  { code: DOLLAR, name: 'DOLAR DOS ESTADOS UNIDOS', sign: 'USD', sale: 5.4213, purchase: 5.3127 },
  { code: 978, name: 'EURO', sign: 'EUR', sale: 6.318, purchase: 6.1742 },
  { code: 540, name: 'LIBRA ESTERLINA', sign: 'GBP', sale: 7.2845, purchase: 7.1033 },
  { code: 425, name: 'FRANCO SUICO', sign: 'CHF', sale: 6.7102, purchase: 6.5518 },
  { code: 165, name: 'DOLAR CANADENSE', sign: 'CAD', sale: 3.9427, purchase: 3.8309 },
  { code: 150, name: 'DOLAR AUSTRALIANO', sign: 'AUD', sale: 3.5566, purchase: 3.4471 },
  { code: 470, name: 'IEN JAPONES', sign: 'JPY', sale: 0.0362, purchase: 0.0351 },
  // There is never a rate for this currency.
  { code: 65, name: 'COROA NORUEGUESA', sign: 'NOK', sale: 0, purchase: 0 },
];
/** How far the following days are from the first one, in thousandths. After that it begins again. */
const MOVES = [0, 4, -7, 11, -3, 8, -12];

/** The rates change every day, so whoever goes on tomorrow pays another price. The default is today. */
export function ratesOn(bank: Bank, day = bank.clock.now()) {
  const move = MOVES[Math.max(0, daysBetween(bank.startedOn, day)) % MOVES.length];
  const moved = (rate: number) => Number((rate * (1 + move / 1000)).toFixed(4));
  return firstRates.map(({ sale, purchase, ...currency }) => ({ ...currency, sale: moved(sale), purchase: moved(purchase) }));
}

const isCode = (code?: number) => (currency: { code: number }) => currency.code === code;
export function findCurrency(code?: number) {
  const found = firstRates.find(isCode(code));
  if (!found) throw refuse(422, 'Moeda não atendida');
  const { name, sign } = found;
  return { name, sign };
}
export const rateToday = (bank: Bank, code?: number) => ratesOn(bank).find(isCode(code)) ?? { sale: 0, purchase: 0 };

interface Change {
  /** `from` and `to` are signs, such as "USD" and "BRL". */
  from: string;
  to: string;
  /** The default is today. */
  day?: Date;
}

/** In ten-thousandths of a real. */
function rateOf(bank: Bank, sign: string, side: 'purchase' | 'sale', day?: Date): bigint {
  const currency = ratesOn(bank, day).find((each) => each.sign === sign);
  return scale(String(currency ? currency[side] : 1), 4);
}

/** Rounded half up. The bank buys the currency that it's given, and sells the other one. */
function exchange(amount: number, multiplied: bigint, divided: bigint): number {
  return Number((2n * BigInt(amount) * multiplied + divided) / (2n * divided));
}

/** What somebody gets for an amount of `from`, in hundredths of `to`. */
export const changeInto = (bank: Bank, amount: number, { from, to, day }: Change) =>
  from === to ? amount : exchange(amount, rateOf(bank, from, 'purchase', day), rateOf(bank, to, 'sale', day));

/** What somebody has to give in hundredths of `from` to get that amount of `to`. */
export const priceOf = (bank: Bank, amount: number, { from, to, day }: Change) =>
  from === to ? amount : exchange(amount, rateOf(bank, to, 'sale', day), rateOf(bank, from, 'purchase', day));

export const signOf = (code: number) => (code === MOEDA_REAIS ? 'BRL' : findCurrency(code).sign);

export const countries: { code: number; name: string; wantsIban?: boolean; only?: number[] }[] = [
  { code: 23, name: 'Alemanha', wantsIban: true },
  { code: 63, name: 'Argentina', only: [DOLLAR] },
  { code: 69, name: 'Austrália' },
  { code: 149, name: 'Canadá' },
  { code: 158, name: 'Chile', only: [DOLLAR, 978] },
  { code: 245, name: 'Espanha', wantsIban: true },
  { code: 249, name: 'Estados Unidos' },
  { code: 275, name: 'França', wantsIban: true },
  { code: 386, name: 'Itália', wantsIban: true },
  { code: 399, name: 'Japão' },
  { code: 607, name: 'Portugal', wantsIban: true },
  { code: 628, name: 'Reino Unido', wantsIban: true },
  { code: 767, name: 'Suíça', wantsIban: true },
];
export const countryName = (code?: number) => countries.find((country) => country.code === code)?.name ?? '';

export const OWN_NATURE = 55_000;
const RELATIVES = 37_004;
const GOODS = 12_302;
/** `wants` is what the customer has to provide before the confirmation. The tax is in per cent, the maximum in reais. */
export const natures: { code: number; name: string; tax: number; most: number; wants?: 'term' | 'documents' }[] = [
  { code: RELATIVES, name: 'Manutenção de familiares', tax: 0.38, most: 5_000_000 },
  { code: 33_501, name: 'Estudos no exterior', tax: 0.38, most: 10_000_000, wants: 'documents' },
  { code: 47_205, name: 'Compra de serviços', tax: 0.38, most: 10_000_000, wants: 'term' },
  { code: 37_011, name: 'Presente ou doação', tax: 0.38, most: 3_000_000 },
  { code: GOODS, name: 'Compra de mercadorias', tax: 0, most: 10_000_000, wants: 'term' },
];
const own = { code: OWN_NATURE, name: 'Transferência para conta própria', tax: 1.1, most: 30_000_000, wants: 'term' as const };
/** A company has no relatives to support, and only companies import goods. */
export const naturesFor = ({ mode }: Customer) => natures.filter(({ code }) => code !== (mode === 'PJ' ? RELATIVES : GOODS));
export const findNature = (code?: number) => {
  const found = [...natures, own].find((nature) => nature.code === code);
  if (!found) throw refuse(422, 'Escolha para que é o dinheiro');
  return found;
};

/** For Bento, the exchange system is always closed. */
export const isClosedFor = (bank: Bank, customer: Customer) => customer === bank.customers.bento;

export interface KeptRemittance {
  number: number;
  letter: OperationLetter;
  state: string;
  date: Date;
  party: string;
  currency: number;
  foreign: number;
  /** The amount debited from the account, or credited to it. */
  total: number;
  nature: { code: number; name: string };
  country: number;
  account?: string;
  /** The customer's account that has sent it. */
  from?: Account;
  swift?: string;
  clearing?: string;
  /** The additional data, in the exchange system's format. */
  complement?: string;
  /** Why the money didn't arrive. */
  refusal?: string;
  /** When the bank has finished its analysis. */
  decided?: Date;
  /** The remittance for which the bank is waiting for an answer. */
  past?: Bank['pastRemittances'][number];
}

const PAST = {
  settled: { state: EstadoRemessa.LIQUIDADA as string },
  waiting: { state: PENDING },
  returned: { state: EstadoRemessa.DEVOLVIDA },
  refused: {
    state: `${EstadoRemessa.RECUSADO} pela mesa de câmbio`,
    refusal: 'O documento não comprova a finalidade da remessa. O dinheiro voltou para a sua conta.',
  },
};

function ofPast(past: Bank['pastRemittances'][number]): KeptRemittance {
  const { state, isReceived, address, owner: _, until, ...kept } = past;
  return {
    ...kept,
    ...PAST[state],
    letter: isReceived ? PURCHASE : SALE,
    complement: address && JSON.stringify({ TLA: address }),
    from: isReceived ? undefined : past.owner.accounts[0],
    ...(until && { past }),
  };
}

/** Newest first. */
export const remittancesOf = (bank: Bank, customer: Customer): KeptRemittance[] =>
  customer.records('exchange remittances', () => {
    const all = bank.pastRemittances.filter(({ owner }) => owner === customer).map(ofPast);
    for (const each of all) {
      if (!each.past?.until) continue;
      bank.clock.at(each.past.until, () => {
        // Nobody has answered in time.
        if (each.state === PENDING) each.state = EstadoRemessa.DEVOLVIDA;
      });
    }
    return all;
  });

/** Money from abroad arrives in the account, and is among the customer's remittances. */
export function receive(
  bank: Bank,
  to: Account,
  remittance: Omit<KeptRemittance, 'letter' | 'state' | 'date'>,
  reference = String(remittance.number),
): void {
  const { total: amount, party: counterpart } = remittance;
  bank.move({ to, amount, counterpart, description: 'Remessa do exterior', reference });
  const date = bank.clock.now();
  forHolderOf(to, (holder) =>
    remittancesOf(bank, holder).unshift({ ...remittance, letter: PURCHASE, state: EstadoRemessa.LIQUIDADA, date }),
  );
}

export const newNumber = (bank: Bank) => numberFor(bank, 'exchange', 811_000);

/** What the customer sends to their own account abroad still belongs to them. */
export const meaningOf = ({ nature }: Pick<KeptRemittance, 'nature'>) =>
  nature.code === OWN_NATURE ? ('own' as const) : undefined;

const SECONDS_OF_ANALYSIS = 20;
const ASKED_FROM = 5_000_000;

/** Checks a transfer. The money then arrives, or is returned. */
export function analyse(bank: Bank, from: Account, remittance: KeptRemittance): void {
  Object.assign(remittance, { state: UNDER_ANALYSIS, from });
  bank.clock.at(new Date(bank.clock.now().getTime() + SECONDS_OF_ANALYSIS * 1000), () => {
    const { party: counterpart, total: amount } = remittance;
    // With the code of another bank, the account is there, even if one of ours has the same number.
    const isHere = remittance.country === CODIGO_ESTADOS_UNIDOS && !remittance.swift && !remittance.clearing;
    const unit = isHere ? findOwnUnitAccount(bank, remittance.account) : undefined;
    const ownMoney = meaningOf(remittance);
    const isWrong = isHere && (!unit || (ownMoney !== undefined && !hasAccount(from.owner, unit)));
    remittance.decided = bank.clock.now();
    if (remittance.total >= ASKED_FROM) {
      remittance.state = EstadoRemessa.RECUSADO;
      remittance.refusal =
        'Faltou comprovar de onde vem o dinheiro, e ele voltou para a sua conta. Para enviar de novo, fale com a sua agência.';
    } else if (isWrong) {
      remittance.state = EstadoRemessa.DEVOLVIDA;
      remittance.refusal = `A conta de destino não ${unit ? 'é sua' : 'existe'}. O dinheiro voltou para a sua conta.`;
    } else remittance.state = EstadoRemessa.LIQUIDADA;
    if (remittance.state !== EstadoRemessa.LIQUIDADA)
      return bank.move({
        to: from,
        amount,
        counterpart,
        description: 'Devolução de remessa ao exterior',
        reference: String(remittance.number),
        meaning: ownMoney ?? 'refund',
      });
    if (unit)
      bank.move({
        to: unit,
        amount: changeInto(bank, remittance.foreign, { from: signOf(remittance.currency), to: unit.currency }),
        currency: unit.currency,
        counterpart: holderOf(from).name,
        description: 'Wire transfer',
      });
  });
}

/** Finds an account at the bank's branch in the United States by its number alone. */
export const findOwnUnitAccount = (bank: Bank, number = '') =>
  findNamed(
    allAccounts(bank).filter(({ currency }) => currency === 'USD'),
    { number },
  );

export const listed = (remittance: KeptRemittance) => ({
  numeroIdentificadorDossie: remittance.number,
  codigoTipoOperacaoCambial: remittance.letter,
  nomeEstadoDossie: remittance.state,
  dataOperacao: wireDay(remittance.date),
  nomeParticipante: remittance.party,
  valorOperacao: reais(remittance.total),
  valorOperacaoMoedaEstrangeira: foreign(remittance.foreign),
  codigoTipoMoedaOperacao: remittance.currency,
  siglaMoeda: signOf(remittance.currency),
  codigoFatoOperacionalCambio: remittance.nature.code,
  textoFatoOperacionalCambioReduzido: remittance.nature.name,
  codigoGrupoOperacionalCambio: 90,
  codigoTipoPagadorRecebedor: 1,
  codigoPaisDestino: remittance.country,
  nomePais: countryName(remittance.country),
  numeroContaBeneficiario: remittance.account,
  indicadorPendencia: remittance.state === PENDING ? 'S' : 'N',
});
