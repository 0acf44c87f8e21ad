import { DateUtil, daysBetween } from '@/core/date';
import { type Cents, countOf, OWN_BANK, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { calendarNames, type Day } from '@/design-system/calendar';
import { accountText } from '../accounts/texts';
import type { FinanceEntry } from './entry';

/** "+ R$ 10,00" or "− R$ 10,00" */
export const withSign = (cents?: Cents) => `${cents && cents > 0 ? '+ ' : ''}${writeMoney(cents)}`;

export const countText = (count: number) => countOf(count, 'lançamento');

/** "Hoje", "Ontem" or "Sexta, 18 de dezembro", with the year if it isn't the current one. */
export function getSectionNameFromDate(day: Day, now = KovUser.serverNow()): string {
  const [year, month, date] = day.split('-').map(Number);
  const midnight = new Date(year, month - 1, date);
  const daysAgo = daysBetween(midnight, now);
  if (daysAgo === 0 || daysAgo === 1) return ['Hoje', 'Ontem'][daysAgo];
  const name = `${calendarNames().dayNames[midnight.getDay()]}, ${date} de ${DateUtil.convertNumberToMonthName(month - 1)}`;
  return year === now.getFullYear() ? name : `${name} de ${year}`;
}

/** The account or card of an entry. Empty if the bank doesn't send it. */
export function sourceText(entry: FinanceEntry): { text: string; spoken: string } {
  const { codigoIdentificadorCartaoTransacao: ending, textoBandeiraCartao: brand, numeroContaOrigem: number } = entry;
  if (entry.codigoOrigemTransacao !== '9') {
    if (!number) return { text: '', spoken: '' };
    return accountText({ branch: entry.codigoAgenciaOrigem, number, digit: entry.digitoVerificadorContaOrigem });
  }
  const text = ending ? [brand, String(ending).padStart(4, '0')].filter(Boolean).join(' ') : '';
  return { text, spoken: text && `Cartão ${text}` };
}

/** Undefined for what the customer has added. The bank always sends the clearing code of an entry's bank, but not always its name. */
export function bankName(entry: FinanceEntry): string | undefined {
  const { indicadorTransacaoInclusao, nomeInstituicao, codigoCompensacaoInstituicao: code } = entry;
  if (indicadorTransacaoInclusao === 'M') return undefined;
  if (nomeInstituicao || !code) return nomeInstituicao;
  return OWN_BANK.is(code) ? 'Kovara' : `Banco ${String(code).padStart(3, '0')}`;
}

export const isOfOwnBank = (entry: FinanceEntry) => OWN_BANK.is(entry.codigoCompensacaoInstituicao ?? OWN_BANK.code);

/**
 * "Conta 33109-0" if it's an account at this bank that the customer isn't using at the moment, for example for the salary. Whoever has
 * logged in without an account reads the number of each.
 */
function otherAccount({ numeroContaOrigem: number, digitoVerificadorContaOrigem: digit }: FinanceEntry): string | undefined {
  if (!number || Number(KovUser.numbers.number) === number) return undefined;
  return `Conta ${[number, digit].filter(Boolean).join('-')}`;
}

/**
 * Says that an entry isn't from the account whose balance and statement the customer sees: "Cartão VISA 4821", the number of the
 * customer's other account, or the name of the other bank.
 */
export const elsewhereText = (entry: FinanceEntry): string =>
  [
    entry.codigoOrigemTransacao === '9' ? sourceText(entry).spoken || 'Cartão' : isOfOwnBank(entry) && otherAccount(entry),
    !isOfOwnBank(entry) && bankName(entry),
  ]
    .filter(Boolean)
    .join(' · ');

// biome-ignore format: one kind a line
const types: [codes: string[], label: string, iconName: string][] = [
  [['PACOTE_TARIFA_SERVICOS', 'TARIFA_SERVICOS_AVULSOS', 'ENCARGOS_JUROS_CHEQUE_ESPECIAL'], 'Tarifas e encargos', 'tv-tarifas-e-impostos'],
  [['FOLHA_PAGAMENTO'], 'Salário', 'file-dollar-2'],
  [['CARTAO'], 'Cartão', 'credit-card'],
  [['DEPOSITO'], 'Depósito', 'banking-money-receive-2'],
  [['TED', 'DOC', 'TRANSFERENCIA_MESMA_INSTITUICAO'], 'Transferência', 'data-transfer-1'],
  [['PIX'], 'Pix', 'pix-outline'],
  [['BOLETO'], 'Boleto', 'barcode-1'],
  [['CONVENIO_ARRECADACAO'], 'Conta de consumo', 'building-1'],
  [['SAQUE'], 'Saque', 'money-atm-1-solid'],
  [['RENDIMENTO_APLIC_FINANCEIRA'], 'Rendimento', 'tv-investimentos'],
  [['PORTABILIDADE_SALARIO'], 'Portabilidade de salário', 'reflect-copy-right'],
  [['RESGATE_APLIC_FINANCEIRA'], 'Resgate', 'money-note'],
  [['OPERACAO_CREDITO'], 'Operação de crédito', 'banking-spendings'],
];

/** How the money was transferred. */
export function transactionType(code = '') {
  const [, label = 'Outros', iconName = 'tv-outros'] = types.find(([codes]) => codes.includes(code)) ?? [];
  return { label, iconName };
}
