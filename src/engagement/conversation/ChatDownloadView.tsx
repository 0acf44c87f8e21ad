/*
 * Displays a file that was already downloaded in the chat, whose content arrives in the route's
 * parameters, so nothing is fetched here. Pictures and PDFs go to the shared preview screen, and
 * other files get a page that offers to save them. Both ways can share the file through `share`.
 */
import { useState } from 'react';
import { KovFileSystem, KovShare } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { KovDocumentPreviewScreen } from '@/ui-kit/document/KovDocumentPreviewScreen';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { checkFiles } from './files';
import type { ChatFile } from './message';

interface Params {
  resource: string;
  mimeType: string;
  title: string;
  file: ChatFile;
  documentInfo: string;
}

/**
 * Passes failures to an alert itself, so callers can ignore the promise.
 */
const share = ({ resource, mimeType, file }: Params) =>
  KovShare.shareBase64({ base64Content: resource, fileName: file.name, mimetype: mimeType }).catch(KovAlert.error);

const { DOCUMENT_TYPES, BUTTON_MODE } = KovDocumentPreviewScreen;

/** Shows a file from the chat. Only pictures and PDFs can be displayed; other files can be saved. */
export default function ChatDownloadView({ navigation, route }: ScreenProps<Params>) {
  const { resource, title, file } = route.params;
  const { isImage, isOtherFile } = checkFiles(file);
  // Must come before the preview's parameters are built: these treat whatever isn't a picture as a
  // PDF.
  if (isOtherFile) return <OtherFile {...route.params} />;
  const params = {
    title,
    resource,
    documentType: isImage ? DOCUMENT_TYPES.IMAGE : DOCUMENT_TYPES.PDF_BASE64,
    buttonMode: BUTTON_MODE.DOWNLOAD_PDF,
    rigthButtonLabel: 'Compartilhar',
    rigthButtonAction: () => share(route.params),
  };
  return <KovDocumentPreviewScreen navigation={navigation} route={{ params }} />;
}

/**
 * A component of its own, because it keeps state that the preview has no use for.
 */
function OtherFile(params: Params) {
  const { resource, title, file, documentInfo } = params;
  const [isSaved, setSaved] = useState(false);
  const save = () =>
    run(async () => {
      // `isSaved` changes only after writing has succeeded. If it fails, the button stays and the
      // customer can try again. Afterwards `documentInfo` takes the place of the instruction and
      // the button is gone.
      await KovFileSystem.writeBase64ToDocuments({ base64Content: resource, fileName: file.name });
      setSaved(true);
    });
  return (
    <ScreenContainer
      header={
        <NavbarHeader
          title={title}
          rightIconButtons={{
            iconProps: { name: 'ui-share' },
            accessibilityLabel: 'Compartilhar',
            onPress: () => void share(params),
          }}
        />
      }
    >
      {isSaved ? (
        <Message iconName="file-check" title={file.name} text={documentInfo} />
      ) : (
        <Message
          iconName="file-document"
          title={file.name}
          text="Salve este arquivo para abrir em outro aplicativo."
          action={{ label: 'Salvar no dispositivo', onPress: save }}
        />
      )}
    </ScreenContainer>
  );
}
