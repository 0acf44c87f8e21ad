import { withoutAccents } from '@/core/text';
import { PostalCode } from '@/journeys/address/postal-code';
import type { Answers, QuoteQuestion } from '../quote/questions/questions';
import { isTyped } from './questionnaire';
import type { Answer, AssistanceQuestion } from './records';

/** Fields that may stay empty. The insurer writes their labels without accents. */
const OPTIONAL_ADDRESS_FIELDS = ['complemento', 'cep', 'ponto de referencia', 'pontoref', 'cep (opcional)'];

const POSTAL_CODE = 'cep';
const inputsOf = ({ campos, descricaoPergunta }: AssistanceQuestion): NonNullable<AssistanceQuestion['campos']> =>
  campos?.length ? campos : [{ nome: 'resposta', rotulo: descricaoPergunta }];
const fieldId = ({ perguntaId }: AssistanceQuestion, name = '') => `${perguntaId}.${name}`;

/** The fields that the customer sees for a question. */
export function fieldsOf(question: AssistanceQuestion): QuoteQuestion[] {
  const { descricaoPergunta, respostas, multiplasRespostas, tipoPergunta } = question;
  if (!isTyped(question)) {
    const options = respostas.map(({ descricaoResposta }, place) => ({ id: String(place), label: descricaoResposta }));
    return [{ id: fieldId(question), title: descricaoPergunta, kind: multiplasRespostas ? 'choices' : 'choice', options }];
  }
  const isNumber = tipoPergunta === 'FORM_TYPE_TEXT_ONLY_NUMBER';
  return inputsOf(question).map(({ nome, rotulo, opcoes }) => ({
    id: fieldId(question, nome),
    title: rotulo,
    // The insurer may know no vehicle brands. Then customers type theirs.
    kind: opcoes?.length ? 'list' : isNumber ? 'number' : nome === POSTAL_CODE ? POSTAL_CODE : 'text',
    options: opcoes?.map((label) => ({ id: label, label })),
    isOptional: OPTIONAL_ADDRESS_FIELDS.includes(withoutAccents(rotulo).toLowerCase()),
  }));
}

/** Converts the fields' values to an answer. Empty fields are left out. */
export function answerIn(question: AssistanceQuestion, given: Answers): Answer {
  const heldBy = (name?: string) => given[fieldId(question, name)] ?? [];
  if (!isTyped(question)) return heldBy().map(Number);
  return Object.fromEntries(
    inputsOf(question).flatMap(({ nome }) => {
      const text = heldBy(nome)[0]?.trim();
      return text ? [[nome, nome === POSTAL_CODE ? PostalCode.writeWithDot(text) : text]] : [];
    }),
  );
}
