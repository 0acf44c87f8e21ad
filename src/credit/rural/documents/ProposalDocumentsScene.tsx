/*
 * Lists a proposal's pending documents by state, together with the bank's files for download, and
 * lets the customer send the whole for analysis. Both lists come from one query, which repeats
 * while a document is in analysis. Documents in an open group lead to the upload screen, and
 * downloads are fetched when they are tapped.
 */
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { saved } from '../../shared/saved';
import { RuralPage } from '../RuralPage';
import type { ProposalKey } from '../records';
import { documentGroups, documentsIn, iconOfState, isWaiting, shouldDisplayFooter } from './groups';
import {
  type DownloadDocument,
  type PendingDocument,
  type PendingDocuments,
  requestDocumentFile,
  requestDocumentsToDownload,
  requestPendingDocuments,
  requestSendToAnalysis,
} from './operations';

const ASKS_AGAIN_AFTER = 5_000;

async function loadDocuments(proposal: ProposalKey) {
  // Both requests start at the same time. A failure of the first fails the whole query, while a
  // failure of the second leaves download undefined, which the screen shows as NotLoaded.
  const [pending, download] = await Promise.all([
    requestPendingDocuments(proposal),
    // Without the bank's documents, the customer can still send what the bank needs.
    optional(requestDocumentsToDownload(proposal)),
  ]);
  return { pending, download };
}

/** The documents that the bank needs, and those that the customer can download. */
export default function ProposalDocumentsScene({ navigation, route }: ScreenProps<ProposalKey>) {
  const { numeroProposta } = route.params;
  // `every` gives false before the first answer and when no document is in analysis, so the
  // repeating ends by itself. With the states 3 and 5 it gives the interval, with 5 and 5 it gives
  // false.
  const query = useAnswer(
    loadDocuments,
    { numeroProposta },
    { every: (known) => known !== undefined && isWaiting(known.pending) && ASKS_AGAIN_AFTER },
  );
  const { data } = query;

  // The message appears only if saved reports success.
  async function sendToAnalysis() {
    // The list may stay as it is, for example if the customer has left out an optional document.
    if (await saved(() => requestSendToAnalysis({ numeroProposta }))) showToast({ message: 'Documentos enviados para análise.' });
  }
  // The protocol and dossier numbers belong to the list, not to the single document, so they are
  // passed along here. The last step of deliver needs them to link the file to the proposal.
  const open = (document: PendingDocument, { numeroProtocoloAgrupador, numeroDossieCredito }: PendingDocuments) =>
    navigation.navigate('DocumentUploadScene', {
      document,
      numeroProposta,
      numeroProtocoloAgrupador,
      numeroDossieCredito,
    });
  // The file is requested inside the callback, not when the list loads. The dossier number comes
  // from the download list, which has its own field for it.
  const show = ({ numeroSequencialDocumento, nomeEspecieDocumento }: DownloadDocument, numeroDossieCredito: number) =>
    showDocument(
      async () => (await requestDocumentFile({ numeroDossieCredito, numeroSequencialDocumento })).imagemBinarioDocumento,
      { fileName: `${nomeEspecieDocumento}.pdf` },
      navigation,
    );

  // The button appears only when shouldDisplayFooter finds something left to send. Without
  // downloads, the states 3, 3 and 5 of three documents hide it, and 3, 3 and 1 show it. The
  // groups share no state and the last one takes the rest, so a document appears in exactly one of
  // them. Groups that aren't open get no onPress, so a document in analysis can't be replaced from
  // here.
  return (
    <RuralPage
      heading={`Proposta ${numeroProposta}`}
      title="Documentos da proposta"
      footer={
        data &&
        shouldDisplayFooter(data.pending, data.download) && (
          <Button label="ENVIAR PARA ANÁLISE" onPress={() => void sendToAnalysis()} />
        )
      }
    >
      <Loaded
        query={query}
        listIn={({ pending, download }) => [
          ...documentGroups.flatMap((group) => documentsIn(group, pending)),
          ...(download?.listaDocumento ?? []),
        ]}
        empty={{
          iconName: 'files',
          title: 'Nada para enviar',
          text: 'Não há documentação pendente para essa proposta. Aguarde a análise das informações.',
        }}
      >
        {({ pending, download }) => (
          <>
            {documentGroups.map((group) => (
              <CardRows key={group.title} title={group.title}>
                {documentsIn(group, pending).map((document) => (
                  <NavigationLine
                    key={document.codigoEspecieDocumento}
                    label={document.nomeEspecieDocumento}
                    description={group.text}
                    prefixIconProps={iconOfState(document.codigoEstadoDocumento)}
                    onPress={group.isOpen ? () => open(document, pending) : undefined}
                  />
                ))}
              </CardRows>
            ))}
            {!download && <NotLoaded what="os documentos para baixar" />}
            <CardRows title="Documentos para baixar">
              {(download?.listaDocumento ?? []).map((document) => (
                <NavigationLine
                  key={document.numeroSequencialDocumento}
                  label={document.nomeEspecieDocumento}
                  description={document.textoDescricaoAgrupadorDocumento}
                  onPress={() => download && void show(document, download.numeroDossieCredito)}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </RuralPage>
  );
}
