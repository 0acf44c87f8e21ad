/*
 * Collects the files for one pending document and sends them through deliver. The files are kept
 * in state under the slot ids FRONT and BACK, and fileRecordOf turns them into the fields of the
 * request. The screen goes back only when saved reports success.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { type DocumentFiles, DocumentSlots, picture } from '@/journeys/documents/DocumentSlots';
import { CardRows } from '@/journeys/pages/CardRows';
import { isPdf } from '@/ui-kit/document/kinds';
import { saved } from '../../shared/saved';
import { RuralPage } from '../RuralPage';
import { BACK, type Delivery, deliver, FRONT, fileRecordOf } from './deliver';
import { isReturned } from './groups';
import type { PendingDocument } from './operations';

/**
 * The kind of document is left out of the delivery fields because confirm takes it from the
 * document itself, so the two can't disagree.
 */
type Props = ScreenProps<Omit<Delivery, 'codigoEspecieDocumento'> & { document: PendingDocument }>;

const options = { ...picture, showCutView: false, titleHTML: 'Foto do <strong>documento</strong>', maximumFileSizeKB: 4000 };

/** Takes pictures of a document's front and back, or a PDF. */
export default function DocumentUploadScene({ navigation, route }: Props) {
  const { document, ...proposal } = route.params;
  const { codigoEspecieDocumento, nomeEspecieDocumento, textoMotivoDevolucao: reasons } = document;
  const [files, setFiles] = useState<DocumentFiles>({});
  const back = { id: BACK, label: 'Verso, se houver', options };

  async function confirm() {
    const delivery = { ...proposal, codigoEspecieDocumento };
    // After a failure the screen stays open with its files. Pressing the button again sends the
    // same content, which lets deliver continue where it stopped.
    if (await saved(() => deliver(delivery, fileRecordOf(files)))) navigation.goBack();
  }

  // Only the front is needed to send. For a returned document, the refusal hint goes away once a
  // new front is chosen. A PDF hides the back slot, which doesn't by itself remove a back picture
  // from files, but fileRecordOf leaves it out.
  return (
    <RuralPage
      heading={`Proposta ${proposal.numeroProposta}`}
      title={nomeEspecieDocumento}
      text="Fotografe a frente e o verso, ou escolha um PDF com todas as páginas."
      footer={<Button label="ENVIAR DOCUMENTO" disabled={!files[FRONT]} onPress={() => void confirm()} />}
    >
      {reasons ? (
        <CardRows title="MOTIVO DA DEVOLUÇÃO">
          <SimpleLine prefixIconProps={{ name: 'interface-alert-circle' }} label={reasons} />
        </CardRows>
      ) : null}
      <SectionHeading>MEUS DOCUMENTOS</SectionHeading>
      <DocumentSlots
        navigation={navigation}
        slots={[
          {
            id: FRONT,
            label: isPdf(files[FRONT]?.type) ? 'PDF anexado' : 'Frente',
            kinds: ['image', 'pdf'],
            options,
            ...(isReturned(document) && !files[FRONT] && { isRefused: true, hint: 'Imagem não validada, encaminhe novamente.' }),
          },
          ...(isPdf(files[FRONT]?.type) ? [] : [back]),
        ]}
        files={files}
        onChange={setFiles}
      />
    </RuralPage>
  );
}
