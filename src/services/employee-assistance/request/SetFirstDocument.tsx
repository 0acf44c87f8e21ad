/*
 * Takes the one document that the request is based on. The rules for the chosen kind of advance
 * decide its type, and the title and the slot label follow from that. The draft holds at most one
 * such document: an empty slot starts taking it, and once it is there its row opens it for editing
 * or removal. The step can't be passed without it.
 */
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { DocumentSlot } from '@/journeys/documents/DocumentSlots';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { assistanceFlow, ruledBy } from '../flow';
import { ASEDocumentType } from '../kinds';
import { FIRST, PaperRow, papersOf } from './papers';
import { RequestStep } from './RequestStep';

const tips = ['Escolha um lugar bem iluminado', 'Evite sombras no documento', 'Confira se os dados estão legíveis'];

/** The cost estimate or prescription on which the request is based. */
export default function SetFirstDocument(props: FlowProps) {
  const flow = useFlow(assistanceFlow, props);
  const { draft, next, change } = flow;
  // Built from the same flow object as this screen, so a document taken or edited ends up in this
  // draft.
  const { take, edit } = papersOf(flow, props.navigation);
  const { firstDocument } = draft;
  // This type is also given to the document when it is taken, so the wording and the document
  // agree.
  const type = ruledBy(draft).firstDocument;
  const isBudget = type === ASEDocumentType.Budget;
  // Removing the document sets it to undefined, which brings back the empty slot and disables the
  // button again.
  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title={isBudget ? 'Envie o orçamento' : 'Envie a receita médica'}
      text="Fotografe o documento inteiro, ou escolha um PDF."
      disabled={!firstDocument}
      onNext={() => void next()}
    >
      <CardRows>
        {firstDocument ? (
          <PaperRow
            document={firstDocument}
            onPress={() => void edit(firstDocument, () => change({ firstDocument: undefined }))}
          />
        ) : (
          <DocumentSlot label={isBudget ? 'Orçamento' : 'Receita médica'} onPress={() => take(FIRST, type)} />
        )}
      </CardRows>
      <CardRows title="Dicas para uma boa foto:">
        {tips.map((tip) => (
          <SimpleLine key={tip} label={tip} prefixIconProps={{ name: 'check' }} />
        ))}
      </CardRows>
    </RequestStep>
  );
}
