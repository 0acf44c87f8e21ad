/*
 * Answers the requests about general terms and payment questions in the sandbox, from what is
 * recorded for each customer. Accepting the terms changes the record that the status answer reads,
 * so a later status request sees the agreement. Both versions of the payment questions share one
 * function, whose result depends on the deduction of the credit line and on the customer's
 * overdraft.
 */
import { flag } from '@/core/text';
import { ANY, answer, type Customer, currentAccountOf, drawPdf } from '@/sandbox';
import { linesOf } from '../lines/sandbox';
import type { DebitFlags, Debits } from './debits';
import {
  acceptGeneralClauses,
  adhesionContractGetGeneralClauses,
  getAdhesionContractStatus,
  getGeneralClauses,
  getPaymentQuestions,
  getPaymentQuestionsV2,
  QUESTION_KEYS as KEYS,
  type PaymentQuestions,
} from './operations';

export const CLAUSES = [
  'O crédito é liberado assim que você confirma a contratação com a sua senha.',
  'Você pode desistir em até sete dias, devolvendo o valor recebido com os tributos e os juros até esse dia.',
  '',
  'Quem paga antes do vencimento paga menos juros.',
  '',
  'Em caso de atraso há multa de 2% e juros de 1% ao mês.',
];

/**
 * Has to give the same object for a customer each time, because accepting the terms sets
 * `areSigned` on it in place.
 */
export const clausesOf = ({ records }: Customer) => records('credit clauses', () => ({ areSigned: false }));
export const adhesionOf = (customer: Customer) => ({ indicadorAssinaturaContrato: flag(clausesOf(customer).areSigned) });

function questionsFor(customer: Customer, codigoLinhaCredito: number): PaymentQuestions {
  // A code that isn't among the customer's lines gives `undefined` here and gets the questions for
  // a debit from the account.
  const deduction = linesOf(customer).find(({ code }) => code === codigoLinhaCredito)?.deduction;
  if (deduction) {
    // With a deduction only the authorisation is asked for. The questions about overdraft and
    // overdue instalments are left out, so their switches don't appear.
    return {
      textoPerguntas: {
        [KEYS.TEXT_BACEN4790]: `${deduction}: cada parcela é paga no vencimento, antes de o dinheiro chegar à sua conta.`,
        [KEYS.QUESTION_DEBIT_INSTALLMENTS]: 'Autorizo o desconto das parcelas',
      },
    };
  }
  // A customer without an overdraft gets `undefined` as that label, which counts as a question
  // that isn't asked.
  return {
    textoPerguntas: {
      [KEYS.TEXT_BACEN4790]: 'Cada parcela sai da sua conta no dia do vencimento.',
      [KEYS.QUESTION_DEBIT_INSTALLMENTS]: 'Autorizo o débito das parcelas na minha conta',
      [KEYS.QUESTION_SPECIAL_CHECK]: currentAccountOf(customer)?.overdraft ? 'Usar o cheque especial se faltar saldo' : undefined,
      [KEYS.QUESTION_DUE_OBLIGATIONS]: 'Debitar parcelas vencidas quando houver saldo',
    },
  };
}

/**
 * Anything but "S" counts as no, even a missing flag. The flag for partial debits isn't read,
 * because `debitFlagsOf` gives it the same value as the one for overdue instalments.
 */
export const debitsIn = (body: Partial<DebitFlags>): Debits => ({
  usesOverdraft: body.indicadorUtilizacaoChequeEspecial === 'S',
  paysOverdue: body.indicadorDebitoParcelaAtraso === 'S',
});
/** The fields for `Debits` in orders. */
export const ofDebits = {
  indicadorUtilizacaoChequeEspecial: ANY,
  indicadorDebitoParcelaAtraso: ANY,
  indicadorDebitoParcialParcela: ANY,
};

export const answers = [
  answer(getAdhesionContractStatus, ({ customer }) => adhesionOf(customer)),
  answer(acceptGeneralClauses, ({ customer }) => {
    clausesOf(customer).areSigned = true;
  }),
  answer(getGeneralClauses, () => ({ listaTextoTermo: CLAUSES.map((textoLinhaTextoTermo) => ({ textoLinhaTextoTermo })) })),
  answer(adhesionContractGetGeneralClauses, async ({ bank }) => {
    // The empty clauses only separate paragraphs in the text version. The PDF leaves them out, so
    // the six entries of `CLAUSES` become four blocks.
    const blocks = CLAUSES.filter(Boolean).map((text) => ({ text }));
    return { base64Documento: await drawPdf({ title: 'Cláusulas Gerais do Contrato', blocks, issuedAt: bank.clock.now() }) };
  }),
  answer(getPaymentQuestions, ({ customer, body }) => questionsFor(customer, body.codigoLinhaCredito), {
    fields: { codigoLinhaCredito: ANY, ehPoupador: ANY },
  }),
  answer(getPaymentQuestionsV2, ({ customer, body }) => questionsFor(customer, body.codigoLinhaCredito), {
    fields: { codigoLinhaCredito: ANY },
  }),
];
