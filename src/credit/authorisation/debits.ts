import { optional } from '@/core/query';
import { flag } from '@/core/text';
import { getPaymentQuestionsV2, QUESTION_KEYS as KEYS, type PaymentQuestions } from './operations';

/** What the bank may do if the account has too little money on the due date. */
export interface Debits {
  /** Instalments may be paid from the overdraft. */
  usesOverdraft: boolean;
  /** Overdue instalments may be debited as soon as there is money. */
  paysOverdue: boolean;
}

/** The customer's choices as the credit system expects them. */
export const debitFlagsOf = (debits?: Debits) => ({
  indicadorUtilizacaoChequeEspecial: flag(debits?.usesOverdraft),
  indicadorDebitoParcelaAtraso: flag(debits?.paysOverdue),
  /** Whether a part of an overdue instalment may be debited. */
  indicadorDebitoParcialParcela: flag(debits?.paysOverdue),
});
export type DebitFlags = ReturnType<typeof debitFlagsOf>;

export interface DebitTexts {
  title?: string;
  text?: string;
  /** The labels of the switches. Without a label for `authorizesDebit`, pressing the button gives the authorisation. */
  questions?: Partial<Record<keyof Debits | 'authorizesDebit', string>>;
  /** The instalments will be taken from a savings account. */
  warnsSaver?: boolean;
}

export const debitTextsOf = ({ textoPerguntas }: PaymentQuestions): DebitTexts => ({
  title: 'Como você paga as parcelas',
  text: textoPerguntas[KEYS.TEXT_BACEN4790],
  questions: {
    authorizesDebit: textoPerguntas[KEYS.QUESTION_DEBIT_INSTALLMENTS],
    usesOverdraft: textoPerguntas[KEYS.QUESTION_SPECIAL_CHECK],
    paysOverdue: textoPerguntas[KEYS.QUESTION_DUE_OBLIGATIONS],
  },
});

/** Without the bank's own questions, which it may not have for lines that aren't personal loans, the usual ones are asked. */
export async function findDebitTexts(codigoLinhaCredito = 0): Promise<DebitTexts> {
  const told = await optional(getPaymentQuestionsV2({ codigoLinhaCredito }));
  return told ? debitTextsOf(told) : { text: 'As parcelas saem da sua conta corrente no dia do vencimento.' };
}
