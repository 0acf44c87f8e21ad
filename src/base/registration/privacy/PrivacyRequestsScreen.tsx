/*
 * Lists the customer's privacy requests and opens the result of those that have one. The rows come
 * from `findRequests` through `useAnswer`. Pressing a row fetches the file with `readResult`, and
 * the file's MIME type then decides whether it is previewed in the app or handed to the share
 * function.
 */
import { KovShare } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { run } from '@/journeys/task/run';
import { KovDocumentPreviewScreen } from '@/ui-kit/document/KovDocumentPreviewScreen';
import { findRequests, type PrivacyRequest, readResult } from './operations';
import { requests, TipoAtendimento } from './texts';

/**
 * The constants are taken from the preview component, so the parameters passed to the route below
 * match what it knows.
 */
const { DOCUMENT_TYPES, BUTTON_MODE } = KovDocumentPreviewScreen;

/** Customers correct their data themselves, but may also have asked the bank to do it. */
const kinds: Record<number, { name: string } | undefined> = {
  ...requests,
  [TipoAtendimento.CORRECAO_DADOS]: { name: 'Correção de dados' },
};

/**
 * A missing kind means an objection or a review. A code that `kinds` doesn't know, such as 7, gets
 * the neutral 'Pedido sobre seus dados', so the list claims nothing wrong about it.
 */
const nameOf = ({ codigoTipoAtendimento: kind }: PrivacyRequest) =>
  kind ? (kinds[kind]?.name ?? 'Pedido sobre seus dados') : 'Oposição ou revisão';

/** The customer's requests with their results. */
export default function PrivacyRequestsScreen({ navigation }: ScreenProps) {
  const query = useAnswer(findRequests);

  async function show({ numeroProtocolo }: PrivacyRequest) {
    const file = await run(() => readResult({ numeroProtocolo }));
    // Without a file there is nothing to open, and the list just stays.
    if (!file) return;
    const { conteudoBase64: base64Content, nomeArquivo: fileName, tipoArquivo: mimetype } = file;
    // The preview is told to expect a PDF, so other types, like the JSON file of a portability
    // request, have to leave through sharing.
    if (mimetype !== 'application/pdf') {
      await run(() => KovShare.shareBase64({ base64Content, fileName, mimetype }));
      return;
    }
    navigation.navigate('DocumentPreviewScreen', {
      documentType: DOCUMENT_TYPES.PDF_BASE64,
      buttonMode: BUTTON_MODE.DOWNLOAD_PDF,
      resource: base64Content,
      fileName,
      rigthButtonLabel: 'Baixar',
    });
  }

  return (
    <ScreenContainer header="Meus pedidos">
      <LoadedRows
        query={query}
        empty={{
          iconName: 'ui-clock',
          title: 'Nenhum pedido por aqui',
          text: 'Os pedidos sobre seus dados aparecem nesta tela.',
        }}
      >
        {(request) => {
          // Rows without a result get no `onPress`, so `readResult` isn't called for requests that
          // are still open.
          const hasResult = isYes(request.indicadorResultado);
          return (
            <NavigationLine
              key={request.numeroProtocolo}
              label={nameOf(request)}
              description={[request.dataSolicitacao, request.textoEstado].filter(Boolean).join(' · ')}
              onPress={hasResult ? () => void show(request) : undefined}
            />
          );
        }}
      </LoadedRows>
    </ScreenContainer>
  );
}
