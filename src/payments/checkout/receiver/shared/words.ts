import { DateUtil } from '@/core/date';
import { Money, StringUtil } from '@/core/text';
import { writeReais } from '@/journeys/amounts/amounts';

export const [DAY, ISO_DAY, DATE_FORMAT_WITH_DOTS] = ['DD/MM/YYYY', 'YYYY-MM-DD', 'DD.MM.YYYY'];

/** No day stays "". */
export const toIso = (day?: string) => (day ? DateUtil.formatDate(day, DAY, ISO_DAY) : '');
export const fromIso = (day?: string) => (day ? DateUtil.formatDate(day.slice(0, 10), ISO_DAY, DAY) : '');
export const fromDots = (day = '') => day.replaceAll('.', '/');
export const toDots = (day: string) => day.replaceAll('/', '.');

/** Of an amount as the servers send it. */
export const inReais = (value = 0) => writeReais(Money.cents(value));
export const chargeValueText = (value?: number) => (value ? inReais(value) : 'Valor em aberto');
export const percent = (value: number) => `${StringUtil.formatMoney(value)}%`;

export const personName = (name = '') => StringUtil.captilizeWithExceptions(name);

export const NEXT = 'AVANÇAR';
export const NEW_SOLICITATION = 'CRIAR COBRANÇA';
export const OK_I_GOT_IT = 'OK, ENTENDI';
export const OPS_TITLE = 'Ops...';
