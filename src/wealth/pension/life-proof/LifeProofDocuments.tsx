/*
 * Collects the pictures that the contract still needs and passes them on to the password step.
 * They are kept in local state while the customer takes them, and reach the flow's draft only when
 * the form is submitted.
 */
import { useState } from 'react';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { PensionPage } from '../shared/PensionPage';
import { capturesOf, lifeProofFlow } from './flow';

export default function LifeProofDocuments(props: FlowProps) {
  const { navigation } = props;
  const { draft, next } = useFlow(lifeProofFlow, props);
  // Starts with the draft's pictures, so those already handed over are shown as taken.
  const [captures, setCaptures] = useState(draft.captures);
  return (
    <PensionPage title="Fotos" next={{ label: 'Continuar' }}>
      <Paragraph>Procure um lugar bem iluminado, e tire o documento do plástico.</Paragraph>
      <ScreenForm onSubmit={() => void next({ captures })}>
        <DocumentSlots navigation={navigation} slots={capturesOf(draft.contract)} files={captures} onChange={setCaptures} />
      </ScreenForm>
    </PensionPage>
  );
}
