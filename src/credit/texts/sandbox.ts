/*
 * Provides fixed texts as sandbox answers to the three operations that fetch texts about a credit
 * line. `aboutSubject` turns a subject, a title and lines into two fields named after the subject,
 * and `about`, `ofPix` and `withClauses` spread several such pairs into one body. `answers` ties
 * each operation to one of these builders, which may read the request to pick the wording.
 */
import { ANY, answer } from '@/sandbox';
import { CLAUSES } from '../authorisation/sandbox';
import { CreditLineCodes } from '../lines/codes';
import { INTEREST_BACK } from '../lines/sandbox';
import type { AboutInfo } from './lineTexts';
import { getAboutInfoV2, getTextSummary, textSummaryV3 } from './operations';

/** An empty line separates the paragraphs. */
export const aboutSubject = (subject: string, title: string, lines: string[]): AboutInfo => ({
  [`textoTitulo${subject}`]: title,
  [`listaTexto${subject}`]: lines.map((line) => (line ? { [`textoLinhaTexto${subject}`]: line } : {})),
});

const REGULAR = [
  'As parcelas são iguais e vencem sempre no mesmo dia do mês.',
  '',
  'Você pode pagar antes, uma parcela ou o empréstimo inteiro, e paga menos juros.',
];
/** Whoever has chosen another account for the refund has to know that the advance changes that. */
const WITH_REFUND = [
  'Você paga de uma vez, no dia da restituição.',
  '',
  'A restituição cai na conta que paga o empréstimo, mesmo que você tenha escolhido outra.',
  '',
  'Você pode pagar antes, e paga menos juros.',
];

/**
 * The code arrives as `unknown`, so it is converted before the comparison: 7 and '7' count as the
 * same line. A missing code becomes NaN, which equals nothing, and gets the `REGULAR` texts.
 */
const about = ({ codigoLinhaCredito }: { codigoLinhaCredito?: unknown }) => ({
  ...aboutSubject(
    'Pagamento',
    'Sobre o pagamento',
    Number(codigoLinhaCredito) === CreditLineCodes.ANTECIPE_IRPF ? WITH_REFUND : REGULAR,
  ),
  ...aboutSubject('Cancelamento', 'Sobre o cancelamento', [
    'Você pode desistir em até sete dias.',
    'O valor que recebeu é devolvido por boleto, com os tributos e os juros até esse dia.',
  ]),
  ...aboutSubject('RegulamentoCashback', 'Regulamento do cashback', [
    `Quem paga todas as parcelas em dia recebe de volta ${INTEREST_BACK}% dos juros, no fim do contrato.`,
  ]),
});
/** Without a title, it is only shown by screens that ask for this subject. */
const terms = aboutSubject('Termo', '', [
  'Ao confirmar com a sua senha, você contrata o crédito',
  'e autoriza o débito das parcelas.',
]);
const ofPix = () => ({
  ...aboutSubject('Pagamento', 'Sobre o pagamento', [
    'Quem recebe o Pix ganha o valor inteiro na hora.',
    'Você paga ao banco em parcelas iguais, com juros.',
  ]),
  ...terms,
});
/**
 * The order of the spreads doesn't matter as long as every subject has its own name. A second
 * 'Pagamento' here would replace the one from `about`.
 */
const withClauses = (line: Parameters<typeof about>[0]) => ({
  ...about(line),
  ...terms,
  ...aboutSubject('ClausulasGerais', 'Cláusulas Gerais CDC', CLAUSES),
});

const ofLine = { fields: { codigoLinhaCredito: ANY } };
/**
 * The two zeros listed for `textSummaryV3` are the values that `getAboutInfoV3` adds to its
 * request, so the two places have to change together.
 */
export const answers = [
  answer(getTextSummary, ({ body }) => withClauses(body), ofLine),
  answer(getAboutInfoV2, ({ body }) => (body.sgSistemaOrigem === 'PIX' ? ofPix() : about(body)), {
    fields: { codigoLinhaCredito: ANY, sgSistemaOrigem: ANY },
  }),
  answer(textSummaryV3, ({ body }) => about(body), {
    fields: { codigoLinhaCredito: ANY, codigoFormaCobranca: 0, codigoFormaLiberacao: 0 },
  }),
];
