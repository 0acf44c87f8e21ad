import { QUESTION_KEYS as KEYS, type PaymentQuestions } from './operations';

/** What the bank may do when an instalment is due and the account lacks the money. */
export interface Debits {
  /** The overdraft may pay it. */
  usesOverdraft: boolean;
  /** What is overdue may be taken as soon as there is money. */
  paysOverdue: boolean;
}

export interface DebitTexts {
  title?: string;
  text?: string;
  /** The labels of the switches. Without `authorizesDebit` the button alone gives the authorisation. */
  questions?: Partial<Record<keyof Debits | 'authorizesDebit', string>>;
}

export const debitTextsOf = ({ textoPerguntas = {} }: PaymentQuestions): DebitTexts => ({
  title: 'Como você paga as parcelas',
  text: textoPerguntas[KEYS.TEXT_BACEN4790],
  questions: {
    authorizesDebit: textoPerguntas[KEYS.QUESTION_DEBIT_INSTALLMENTS],
    usesOverdraft: textoPerguntas[KEYS.QUESTION_SPECIAL_CHECK],
    paysOverdue: textoPerguntas[KEYS.QUESTION_DUE_OBLIGATIONS],
  },
});
