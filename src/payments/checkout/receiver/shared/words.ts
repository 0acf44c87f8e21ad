/*
 * Texts that the receiver's screens share.
 */
import { inReais } from '@/core/text';

/**
 * Zero counts as an open amount, just like undefined.
 */
export const chargeValueText = (value?: number) => (value ? inReais(value) : 'Valor em aberto');

export const NEXT = 'AVANÇAR';
export const NEW_SOLICITATION = 'CRIAR COBRANÇA';
export const OK_I_GOT_IT = 'OK, ENTENDI';
export const OPS_TITLE = 'Ops...';
