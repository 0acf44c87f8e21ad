/*
 * Asks for the car's plate and chassis number and for the insurer's remaining questions about its
 * papers. The screen loads what the insurer already knows and fills in the fields with it. Changes
 * go into the quote's draft, which from then on takes precedence over the loaded data. On submit,
 * the papers and the questions are put into the draft together, where includePapers finds them to
 * write the request.
 */
import { useAskedOnce } from '@/core/query';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { keyboards } from '@/design-system/masks';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { sendAdjustEvent } from '../../kit/tags';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { QuestionField } from '../../quote/questions/QuestionField';
import { useQuote } from '../../quote/quote';
import { type AutoDraft, quoteKeyOf, tagsSegAuto } from '../draft';
import { insuranceDataConsultRequest } from '../operations';
import { readQuestions } from '../questionnaire';
import { knownPapers, papersQuestionsOf } from './papers';

/** Documents print these codes in groups. */
const code = {
  // Text pasted with spaces or hyphens still works: "kov-4a21" becomes "KOV4A21".
  format: (text: string) => text.toUpperCase().replace(/[^A-Z\d]/g, ''),
  inputProps: keyboards.capitals,
};

export default function AutoChassisScreen(props: FlowProps) {
  const quote = useQuote<AutoDraft>(props);
  const { answers = {} } = quote.draft;
  const query = useAskedOnce(() => insuranceDataConsultRequest(quoteKeyOf(quote.draft)));
  // Until the first edit, the draft has no papers and the fields show the insurer's data, or
  // blanks if there is none.
  const papers = quote.draft.papers ?? knownPapers(query.data);
  // These are kept in the insurer's form, because writeReplies needs them that way. The fields use
  // the converted copy below.
  const papersQuestions = papersQuestionsOf(query.data);
  const questions = readQuestions(papersQuestions);
  // Copies both papers, not just the edited one. Otherwise, the first edit of the plate would lose
  // a chassis number that only came from the insurer.
  const keep = (name: keyof typeof papers) => (text: string) => quote.change({ papers: { ...papers, [name]: text } });

  // There is no next button action until the data has loaded. Its onPress just reports the tag,
  // and onSubmit is what moves the quote on. The plate may stay blank, but a blank chassis number
  // gives an error, which is also shown as an alert.
  return (
    <QuoteScreen
      quote={quote}
      title="Complete os dados do carro"
      subtitle="Placa e chassi estão no documento."
      next={query.data && { onPress: () => sendAdjustEvent(tagsSegAuto.KovSegAutoBTMChassiAvancar) }}
      onSubmit={() => void quote.next({ papers, papersQuestions })}
      onError={({ chassis }) => chassis && KovAlert.alert(chassis)}
    >
      <Loaded query={query}>
        {() => (
          <>
            <FieldInput
              {...code}
              label="Placa"
              hint="Deixe em branco se o carro ainda não foi emplacado."
              value={papers.board}
              maxLength={7}
              onChangeText={keep('board')}
            />
            <FieldInput
              {...code}
              name="chassis"
              label="Número do chassi"
              value={papers.chassis}
              maxLength={17}
              onChangeText={keep('chassis')}
              customValidation={() => (papers.chassis.trim() ? undefined : "O campo 'Número do chassi' é obrigatório.")}
            />
            {questions.map((question) => (
              <QuestionField
                key={question.id}
                question={question}
                isTitled={false}
                given={answers[question.id]}
                onChange={(given) => quote.change({ answers: { ...answers, [question.id]: given } })}
              />
            ))}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
