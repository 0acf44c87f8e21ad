import { DateUtil } from '@/core/date';
import { CALENDAR_NAMES, type Day } from '@/design-system/calendar';
import { writeReais } from '@/journeys/amounts/writeReais';
import { accountText } from '../accounts/texts';
import { today } from '../period/period';
import type { FinanceEntry } from './entry';

/** "+ R$ 10,00" or "- R$ 10,00" */
export const withSign = (cents: number) => `${cents > 0 ? '+ ' : ''}${writeReais(cents)}`;

export const countText = (count: number) => (count === 1 ? '1 lançamento' : `${count} lançamentos`);

/** "Hoje", "Ontem", "Sexta, 18 de dezembro"; in another year, with it. */
export function getSectionNameFromDate(day: Day, now = today()): string {
  if (day === now) return 'Hoje';
  if (day === DateUtil.add(now, -1, 'd')) return 'Ontem';
  const weekday = CALENDAR_NAMES.dayNames[DateUtil.newDate(day).getDay()];
  const year = day.slice(0, 4) === now.slice(0, 4) ? '' : ` de ${day.slice(0, 4)}`;
  return `${weekday}, ${Number(day.slice(8))} de ${DateUtil.getMonthName(day)}${year}`;
}

/** The account or the card that an entry belongs to. Empty where the bank doesn't tell. */
export function sourceText(entry: FinanceEntry): { text: string; spoken: string } {
  const { codigoIdentificadorCartaoTransacao: ending, textoBandeiraCartao: brand, numeroContaOrigem: number } = entry;
  if (entry.codigoOrigemTransacao !== '9') {
    if (!number) return { text: '', spoken: '' };
    return accountText({ branch: entry.codigoAgenciaOrigem, number, digit: entry.digitoVerificadorContaOrigem });
  }
  const text = ending ? [brand, String(ending).padStart(4, '0')].filter(Boolean).join(' ') : '';
  return { text, spoken: text && `Cartão ${text}` };
}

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

/** How the money was moved. */
export function transactionType(code = '') {
  const [, label = 'Outros', iconName = 'tv-outros'] = types.find(([codes]) => codes.includes(code)) ?? [];
  return { label, iconName };
}
