import { Money, StringUtil } from '@/core/text';
import { writeReais } from '@/journeys/amounts/amounts';

/** Of an amount as the servers send it. */
export const inReais = (value = 0) => writeReais(Money.cents(value));
export const chargeValueText = (value?: number) => (value ? inReais(value) : 'Valor em aberto');
export const percent = (value: number) => `${StringUtil.formatMoney(value)}%`;

export const personName = (name = '') => StringUtil.captilizeWithExceptions(name);

export const NEXT = 'AVANÇAR';
export const NEW_SOLICITATION = 'CRIAR COBRANÇA';
export const OK_I_GOT_IT = 'OK, ENTENDI';
export const OPS_TITLE = 'Ops...';
