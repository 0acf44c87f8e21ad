/*
 * Collects a document type and photos of both sides, and sends them together with the protocols of
 * the selfie step, which arrive as route parameters. The list of types is loaded first, and the
 * submit button appears only once it is there. Submitting leads through the form to `confirm`,
 * which moves on to the result screen with an error text or without one.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { LifeProofAnalytics } from './LifeProofAnalytics';
import { listDocumentsLifeProof } from './operations';
import { type SelfieProtocols, sendDocument } from './send';

const sides = [
  { id: 'front', label: 'Frente do documento', missing: 'Falta a frente do documento.' },
  { id: 'back', label: 'Verso do documento', missing: 'Falta o verso do documento.' },
];

/**
 * Tied to the press of the button and not to `confirm`, so the count doesn't depend on a complete
 * form.
 */
const report = LifeProofAnalytics.sendEventDocumentsClickedAdvance;

/** Second step of the proof of life: an identity document. */
export default function LifeProofDocumentScreen({ navigation, route: { params } }: ScreenProps<SelfieProtocols>) {
  const kinds = useAnswer(listDocumentsLifeProof);
  // 0 means that nothing is chosen yet, and the field then gets `undefined`. This relies on no
  // document type having the code 0.
  const [selectedValueId, select] = useState(0);
  const [photos, setPhotos] = useState<DocumentFiles>({});

  async function confirm() {
    const { front, back } = photos;
    // Leaves without a message, because the form's `onError` holds the text for missing images.
    // The check also narrows both files to present ones for the call below.
    if (!front || !back) return;
    // The result is replaced by `true`, so that success is truthy whatever `sendDocument` resolves
    // with.
    const send = () => sendDocument(params, { codigoTipo: selectedValueId, front, back }).then(() => true);
    // The `error` parameter alone makes the result screen show a failure. The navigation after
    // success leaves it out.
    const isSent = await run(send, ({ message }) => navigation.navigate('LifeProofResultScreen', { error: message }));
    if (isSent) navigation.navigate('LifeProofResultScreen');
  }

  return (
    <ScreenContainer
      header="Prova de vida"
      footer={kinds.data && <Button label="Enviar documento" debounceTime={500} onPress={report} onPressFormBehavior="submit" />}
    >
      <Title>Agora, seu documento</Title>
      <Loaded query={kinds}>
        {(list) => (
          <ScreenForm
            onSubmit={confirm}
            onError={() => KovAlert.alert('Favor selecionar o tipo de documento e anexar as imagens de frente e verso.')}
          >
            <SelectField
              label="Tipo de documento"
              missing="Escolha o tipo de documento."
              optionsList={list.map(({ codigoTipo, textoTipo }) => ({ id: String(codigoTipo), label: textoTipo }))}
              value={selectedValueId || undefined}
              onSelect={(id) => select(Number(id))}
            />
            <DocumentSlots navigation={navigation} slots={sides} files={photos} onChange={setPhotos} />
          </ScreenForm>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
