/*
 * Lets the customer choose, replace and send the documents of one claim. The files shown are those
 * already sent, overlaid with the customer's changes, and `sendDocuments` gets both to compare.
 * After each try the list is loaded again, and it decides whether the screen closes or names what
 * is still missing.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { tell } from '@/journeys/asking/ask';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { showMessage } from '../kit/failures';
import type { RequestKey } from '../requests/records';
import { actionFor, filesOf, sendDocuments, useReceived } from './documents';
import { listClaimDocuments } from './operations';
import { type ClaimDocument, DocumentActionsEnum } from './records';

const listed = (title: string, documents: ClaimDocument[]) =>
  documents.length > 0 ? [`${title}: ${documents.map(({ nmDocumento }) => nmDocumento).join(', ')}`] : [];

/**
 * The documents that the insurer needs for a claim. The customer can replace or delete them until all required ones have been
 * sent.
 */
export default function ClaimDocumentsScreen({ navigation, route: { params: request } }: ScreenProps<RequestKey>) {
  const { protocol, requestId } = request;
  const query = useAnswer(listClaimDocuments, { numProtocolo: protocol, sinistroId: requestId });
  const documents = query.data ?? [];
  // For the same document, a file from `useReceived` replaces the one from the loaded list.
  const sent = { ...filesOf(documents), ...useReceived((all) => all[protocol]) };
  const [changed, setChanged] = useState<DocumentFiles>({});
  const shown = { ...sent, ...changed };
  // A changed slot isn't enough to enable the button. The change also has to amount to an action
  // compared with what was sent.
  const hasChanges = Object.keys(changed).some((id) => actionFor(sent[id], shown[id]) !== DocumentActionsEnum.ACTION_NONE);

  async function send() {
    const isSent = await run(() => sendDocuments(request, sent, shown));
    // Another try only sends what is still missing.
    const { data = [] } = await query.refetch({ cancelRefetch: false });
    // After a failure `changed` is kept, so the customer can try again without choosing the files
    // anew.
    if (!isSent) return;
    setChanged({});
    // `shown` is still the value from before `setChanged({})`, so files sent just now count even
    // if the new list comes without their content.
    const has = ({ idDocumento, conteudo }: ClaimDocument) => Boolean(conteudo || shown[idDocumento]);
    // Optional documents never hold the customer back.
    const missing = data.filter((each) => each.obrigatorio && !has(each));
    if (missing.length > 0) {
      // Gives a line such as "Falta enviar: RG, Laudo". `listed` returns an empty array for no
      // documents, so no title stands alone.
      const text = [...listed('Já recebidos', data.filter(has)), ...listed('Falta enviar', missing)].join('\n');
      return tell({ title: 'Ainda faltam documentos', text });
    }
    navigation.goBack();
    showMessage('A seguradora recebeu os documentos e já começou a análise.', 'INFO');
  }

  return (
    <ScreenContainer
      header="Documentos do sinistro"
      footer={query.data && <Button label="Enviar documentos" disabled={!hasChanges} onPress={send} />}
    >
      <Loaded
        query={query}
        empty={{
          iconName: 'file-document',
          title: 'Nenhum documento a enviar',
          text: 'Se a seguradora precisar de algum, ele aparece aqui.',
        }}
      >
        {(asked) => (
          <>
            <Paragraph>Fotografe cada documento inteiro e legível, ou escolha um PDF.</Paragraph>
            <DocumentSlots
              navigation={navigation}
              slots={asked.map(({ idDocumento, nmDocumento, obrigatorio }) => ({
                id: String(idDocumento),
                label: obrigatorio ? nmDocumento : `${nmDocumento} (opcional)`,
                kinds: ['image', 'pdf'],
              }))}
              files={shown}
              onChange={(change) => setChanged((former) => change(former))}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
