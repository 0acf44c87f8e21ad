import { handleOpenBillField } from '@/core/text/bill-code';
import { BALANCE_TYPES } from '@/journeys/source';
import type { CodeRecord } from '../shared/code';
import { type ExtraField, readExtraField } from '../shared/extra-fields';
import type { CompanyAgreement, TitleQuery } from './operations';

/** The payment options for companies, with the bank's codes for each type of bill. */
export const PAYMENT_OPTIONS_PJ = [
  { label: 'Saldo Disponível', type: BALANCE_TYPES.SALDO_DISPONIVEL, typeCodeAgreement: '0', typeCodeTitle: '1' },
  { label: 'Cartão de Crédito', type: BALANCE_TYPES.CARTAO_CREDITO, typeCodeAgreement: '4', typeCodeTitle: '3' },
] as const;
export type CompanyOption = (typeof PAYMENT_OPTIONS_PJ)[number];
export const [DEFAULT_PAYMENT_OPTION_PJ] = PAYMENT_OPTIONS_PJ;

/** Everything except a card means the balance. */
export const companyOptionOf = (kind?: string): CompanyOption =>
  PAYMENT_OPTIONS_PJ.find(({ type }) => type === kind) ?? DEFAULT_PAYMENT_OPTION_PJ;

/** The request for loading a slip for the first time. */
export function titleQuery(code: CodeRecord): TitleQuery {
  const { linhaDigitavel1, linhaDigitavel2, linhaDigitavel3, linhaDigitavel4, linhaDigitavel5 = '' } = code;
  const line = [linhaDigitavel1, linhaDigitavel2, linhaDigitavel3, linhaDigitavel4, handleOpenBillField(linhaDigitavel5)];
  return {
    codServico: '001',
    codigoBarraLida: code.barraCodificada,
    codigoBarraCobranca: linhaDigitavel1 ? line.join('').replaceAll('.', '') : '',
  };
}

const EXTRA_FIELD = 'campoExtra';

export const extraFieldsOf = (agreement: CompanyAgreement): ExtraField[] =>
  Object.entries(agreement).flatMap(([chave, valor]) =>
    chave.startsWith(EXTRA_FIELD) && valor ? readExtraField(chave, valor) : [],
  );
