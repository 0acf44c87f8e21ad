/*
 * Starts the renewal of a policy and asks how the home is used. Opening the screen creates a
 * quotation from the policy number, reads it into draft form and loads the questions about use.
 * These results stay in the query until the customer goes on; only then do they enter the draft,
 * where the later steps need them. The answers are kept in the draft as they change.
 */
import { passGate } from '@/core/authorisation';
import { KovNavigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { Figures } from '../../kit/Figures';
import { readQuotation } from '../../property/draft';
import { askedQuestions, isUseType, readQuestion } from '../../property/object/questionary';
import { loadChassisQuestionnaire } from '../../property/object/saveInsuredObject';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { QuestionField } from '../../quote/questions/QuestionField';
import { withInitials } from '../../quote/questions/questions';
import { useQuote } from '../../quote/quote';
import { homeOperations } from '../operations';
import { includeRenewal } from './operations';
import { type RenewalDraft, renewal } from './product';

type Params = Pick<RenewalDraft, 'proposalId'>;
/**
 * The draft begins with the policy number alone; the rest is added when the customer leaves the
 * first step.
 */
const start = { sale: renewal, draftOf: ({ proposalId }: Params): RenewalDraft => ({ proposalId }) };

/** The insurer already knows the property, and only asks again how it is used. It may also have no questions. */
async function startRenewal(numeroApolice: number) {
  // The order matters: the quotation must exist before it can be read, and the questionnaire is
  // asked for with what was read. If one of the calls fails, the whole start fails and the
  // customer can't go on.
  const opened = await includeRenewal({ numeroApolice });
  const started = await readQuotation(opened);
  const questions = await loadChassisQuestionnaire(homeOperations, started);
  // Questions that aren't about use are dropped, which may leave an empty list. The raw answer is
  // kept as current for the plan name and end date on the card.
  return { ...started, questionary: questions.map(readQuestion).filter(isUseType), current: opened };
}

export default function RenewalUseScreen(props: FlowProps<Params>) {
  const quote = useQuote(props, start);
  const { draft, change } = quote;
  const query = useAskedOnce(() => startRenewal(draft.proposalId));
  useBack(quote.close);
  // Until the query has answered there are no questions, hence the empty list.
  const questions = askedQuestions(query.data?.questionary ?? []);
  // The initial answers of the questions are combined with those in the draft, so a customer who
  // changes nothing still hands on a complete set.
  const answers = withInitials(questions, draft.answers);

  // Checks first if the phone is authorised to sign, because otherwise all steps would be in vain.
  async function goOn() {
    // Does nothing before the quotation is loaded, and stays on this screen if the gate isn't
    // passed.
    if (!query.data || !(await passGate(KovNavigation.navigation?.navigate))) return;
    const { quotation, user, questionary } = query.data;
    // The draft has had no quotation until now, and saveAnswers, the save of this step, needs it.
    // The raw policy data in current is left out, because it is only for display.
    void quote.next({ quotation, user, questionary, answers });
  }

  // Without loaded data next is undefined, so there is no button to go on after a failed start.
  // Each change copies the whole set of answers before replacing one, so that the others aren't
  // lost.
  return (
    <QuoteScreen quote={quote} leavesAtOnce title="Renove antes do fim" next={query.data && {}} onSubmit={goOn}>
      <Loaded query={query}>
        {({ current }) => (
          <>
            <Figures
              sections={[
                {
                  title: 'Seu seguro atual',
                  rows: [
                    { label: 'Plano', value: current.nomePlanoAtual },
                    { label: 'Vale até', value: current.dataFimVigencia },
                  ],
                },
              ]}
            />
            {questions.map((question) => (
              <QuestionField
                key={question.id}
                question={question}
                isTitled={false}
                given={answers[question.id]}
                onChange={(given) => change({ answers: { ...answers, [question.id]: given } })}
              />
            ))}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
