/*
 * Puts the health questions into a sale and turns the answers into what the pension company
 * receives. The step applies only while the draft holds a cover, and the sending side repeats that
 * test, because answers may outlive the covers they were given for. Question numbers become
 * strings as ids on the screen and numbers again in the replies.
 */
import type { QuoteStep } from '@/insurance';
import { tell } from '@/journeys/asking/ask';
import type { SaleDraft } from '../draft';
import { getHealthQuestions } from '../operations';

const SCREEN_TITLE = 'Seguro de vida';
const CONTAINER_TEXT = 'Agora é só responder essas questões para avançar.';
const DECLARE_DISEASE = 'Você é portador de doença que lhe obrigue fazer acompanhamento médico com uso contínuo de medicamentos?';
const DECLARE_TREATMENT = 'Você fez tratamento em regime hospitalar nos últimos três anos?';
const NO_OPTION = 'Responda as questões.';
const NO_OPTION_DESCRIPTION = 'Para continuar, é necessário selecionar uma resposta para cada pergunta.';

const YES_OR_NO = [
  { id: 'S', label: 'Sim' },
  { id: 'N', label: 'Não' },
];

/** The first two questions are fixed, and the pension company may add others. */
async function questions() {
  const further = (await getHealthQuestions()).map(
    ({ numeroPergunta, textoPergunta }) => [numeroPergunta, textoPergunta] as const,
  );
  // The map keeps one text per number. If the company sends its own question 2, that text replaces
  // the fixed one but stays in second place, while a question 3 is added at the end.
  const all = new Map<number, string>([[1, DECLARE_DISEASE], [2, DECLARE_TREATMENT], ...further]);
  return [
    {
      title: CONTAINER_TEXT,
      questions: [...all].map(([id, title]) => ({ id: String(id), title, kind: 'choice' as const, options: YES_OR_NO })),
      tellIncomplete: () => tell({ title: NO_OPTION, text: NO_OPTION_DESCRIPTION }),
    },
  ];
}

/**
 * A draft without a list of covers counts as one with an empty list.
 */
const hasCovers = ({ covers = [] }: SaleDraft) => covers.length > 0;

export const healthStep = (number: number): QuoteStep<SaleDraft> => ({
  name: 'PensionHealthQuestions',
  heading: SCREEN_TITLE,
  number,
  applies: hasCovers,
  questions,
});

/** If all covers have been removed, the answers aren't sent. */
export const healthReplies = (draft: SaleDraft) =>
  Object.entries((hasCovers(draft) && draft.answers) || {}).map(([id, [indicadorResposta = ''] = []]) => ({
    numeroPergunta: Number(id),
    indicadorResposta,
  }));
