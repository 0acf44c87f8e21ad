/*
 * Takes and sends the photo of one side of the identity document. The same component serves both
 * sides, and the route name decides which one. The button opens the picker, and the step is
 * completed only when the picker hands an image to the callback.
 */
import { picture } from '@/journeys/documents/DocumentSlots';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import { withToken } from '../../guided/access';
import { Tips } from '../../guided/Tips';
import { CODIGO_IDENTIFICACAO_ENTREGA, CODIGO_TIPO_DOCUMENTO } from '../journey/constants';
import { completeStep } from '../journey/JourneyNavigator';
import { sendDocumentPhoto } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';
import { BACK_TIPS, FRONT_TIPS } from './tips';

/**
 * The bank records the step under this side code, so it has to match the name that the bank uses
 * for the pending step.
 */
const FRONT = { lado: 'FRENTE', title: 'Agora, uma foto da frente do documento.', tips: FRONT_TIPS } as const;
const BACK = { lado: 'VERSO', title: 'E uma foto do verso do documento.', tips: BACK_TIPS } as const;

export default function DocumentPhoto({ navigation, route }: StepProps) {
  // Every route other than eperDocumentFront is treated as the back.
  const { lado, title, tips } = route.name === 'eperDocumentFront' ? FRONT : BACK;

  function send(imagem: string) {
    const codes = { codigoTipoDocumento: CODIGO_TIPO_DOCUMENTO, codigoIdentificacaoEntrega: CODIGO_IDENTIFICACAO_ENTREGA };
    // Nothing here waits for this promise, so completeStep has to deal with a failed upload
    // itself.
    void completeStep(navigation, () => sendDocumentPhoto(withToken({ ...codes, lado, imagem })));
  }

  return (
    <StepPage
      navigation={navigation}
      headerTitle="Kovara"
      title={title}
      label="AVANÇAR"
      onSubmit={() => new KovDocumentSelector(navigation, 'DocumentPreviewScreen').beginPicker('image', send, picture)}
    >
      <Tips items={tips} />
    </StepPage>
  );
}
