/*
 * Works out what the sandbox bank says about a payment code. It finds who receives the money,
 * takes the amount from the stored charge or from the code itself, and adds a price for the day if
 * the charge has a due day. Amounts are decimal numbers, not whole centavos.
 */
import { DateUtil } from '@/core/date';
import { type Bank, refuse } from '@/sandbox';
import { charges, personOfCode, readCode } from '../shared/sample-codes';
import { DATES, RequestType, TYPE_QRCODE } from '../shared/tables';
import type { DecodedCode } from './operations';
import { directoryEntry } from './sample-payees';

const DAY = 86_400_000;
/**
 * The result stays in the unit of its input, rounded to two decimals: 33.333 becomes 33.33.
 */
const inCents = (amount: number) => Math.round(amount * 100) / 100;

/** What a code stands for when it is paid on the day. */
export function decode(bank: Bank, text: string, day: string): DecodedCode {
  const { address = '', key, amount } = readCode(text) ?? {};
  const person = personOfCode(bank, text);
  if (!person) throw refuse(422, 'Não encontramos esta cobrança', { providencia: 'Peça outro código a quem vai receber.' });
  const charge = charges(bank).get(address);
  // A stored charge decides the amount before the code's own text does. With neither, it stays
  // undefined and indicadorAlteraValor becomes 'S'.
  const valorOriginal = charge?.amount ?? (amount ? Number(amount) : undefined);
  // The price for the day is spread last, so its valorFim replaces the original amount.
  return {
    ...directoryEntry(person),
    identificadorBacen: key ?? person.keys[0],
    tipoQrcode: charge ? TYPE_QRCODE.DYNAMIC : TYPE_QRCODE.STATIC,
    tipoSolicitacao: charge && (charge.dueDay ? RequestType.WITH_DUE_DATE : RequestType.IMMEDIATE),
    tipoOperacao: charge?.operation,
    valorOriginal,
    valorFim: valorOriginal,
    indicadorAlteraValor: valorOriginal ? 'N' : 'S',
    informacoesAdicionais: charge?.details?.map(([label, value]) => ({
      codigoInformacaoAdicional: label,
      textoInformacaoAdicional: value,
    })),
    ...(charge?.dueDay && priceOn(DateUtil.convertToDateObject(day, DATES.ENGLISH_DATE), charge.dueDay, charge.amount)),
  };
}

/** Who pays before the day pays less, and who pays after it pays a fine and interest. */
function priceOn(day: Date, dueDay: Date, amount: number): Partial<DecodedCode> {
  // Whole days after the due day, negative before it. The copy keeps setHours from changing the
  // charge's own date, and rounding absorbs the odd hour of a clock change.
  const late = Math.round((day.getTime() - new Date(dueDay).setHours(0, 0, 0, 0)) / DAY);
  const valorDesconto = late < 0 ? inCents(amount * 0.05) : 0;
  const valorMulta = late > 0 ? inCents(amount * 0.02) : 0;
  const valorJuro = late > 0 ? inCents((amount * 0.01 * late) / 30) : 0;
  // For 250 paid three days late, the fine is 5, the interest is 250 * 0.01 * 3 / 30 = 0.25 and
  // the total is 255.25. Paid early, it is 237.50, and on the due day it stays 250.
  return {
    valorDesconto,
    valorMulta,
    valorJuro,
    valorFim: inCents(amount - valorDesconto + valorMulta + valorJuro),
    dataUtilizadoCalculo: DateUtil.format(day, DATES.CLEAN_BASE_DATE),
    dataLimitePagamento: DateUtil.format(DateUtil.addDays(dueDay, 30), DATES.CLEAN_BASE_DATE),
  };
}
