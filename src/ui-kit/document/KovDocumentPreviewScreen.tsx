/*
 * Shows a picture, a PDF held as base64 or a PDF at an address, with the buttons that the params
 * ask for. A remote PDF is loaded first and then takes the same path as a local one, through
 * `Pdf`. Each kind of view keeps its own failure state and falls back to the same message. The
 * buttons return no result: they close the screen or start a download, and the caller's functions
 * in the params do the rest.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { KovLinking, KovShare } from '@/core/files';
import { base64Uri } from '@/design-system/pictures';
import { createStyles, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { KovActivityIndicator } from '../basics/KovActivityIndicator';
import { KovButton } from '../basics/KovButton';
import { KovContainer } from '../basics/KovContainer';
import { KovText } from '../basics/KovText';
import { KovNavigationHeader } from '../header/KovNavigationHeader';
import { KovAlert } from '../overlays/KovAlert';
import { PREVIEW_TYPES } from './kinds';
import { loadDocument } from './load-document';
import { PdfView } from './PdfView';
import { BUTTON_MODE, type PreviewParams } from './preview-params';

interface Props {
  navigation: any;
  route?: { params?: object };
}

const PreviewStyles = createStyles((tokens) => ({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: tokens.SizeSpaceLarge },
  text: { textAlign: 'center' },
  image: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: tokens.SizeSpaceSmall, padding: tokens.SizeSpaceRegular },
  button: { flexGrow: 1 },
}));

/** Shows a document with its actions. It works as a screen, or in a modal with a `navigation` object of the caller. */
function DocumentPreview({ navigation, route }: Props) {
  // `route.params` wins over `navigation.state.params`. Without either, `documentType` and
  // `resource` are undefined, so `Pdf` is chosen and shows the failure message.
  const params = (route?.params ?? navigation?.state?.params ?? {}) as PreviewParams;
  const { documentType, resource, title = documentType === PREVIEW_TYPES.IMAGE ? 'Foto' : 'Documento' } = params;
  return (
    <KovContainer safebarTemplate="SAFE_AREA_TEMPLATE_DEFAULT_BUTTON_SCREEN">
      <KovNavigationHeader title={title} navigation={navigation} />
      {documentType === PREVIEW_TYPES.IMAGE ? (
        <Picture base64={resource} />
      ) : documentType === PREVIEW_TYPES.PDF_URL ? (
        <RemotePdf address={resource} />
      ) : (
        <Pdf base64={resource} />
      )}
      <Buttons {...params} navigation={navigation} />
    </KovContainer>
  );
}

/**
 * `Object.assign` adds the constants to the component function itself, so callers can write
 * `KovDocumentPreviewScreen.BUTTON_MODE.CONFIRM` without another import.
 */
export const KovDocumentPreviewScreen = Object.assign(DocumentPreview, { DOCUMENT_TYPES: PREVIEW_TYPES, BUTTON_MODE });

function Picture({ base64 }: { base64: string }) {
  const styles = useStyles(PreviewStyles);
  const [failed, setFailed] = useState(false);
  if (failed) return <Failed />;
  return (
    <Image
      accessible
      accessibilityRole="image"
      accessibilityLabel="Foto"
      source={{ uri: base64Uri(base64) }}
      resizeMode="contain"
      onError={() => setFailed(true)}
      style={styles.image}
    />
  );
}

function Pdf({ base64 }: { base64: string }) {
  const [failed, setFailed] = useState(false);
  // Accepts bare base64 or a data URI, with or without line breaks:
  // `data:application/pdf;base64,JVBE Ri0=` becomes `JVBERi0=`. A missing resource, or one with
  // nothing left, counts as failed, so `PdfView` isn't mounted without content.
  const content = base64?.replace(/^data:[^,]*,|\s/g, '');
  return failed || !content ? <Failed /> : <PdfView base64={content} onError={() => setFailed(true)} />;
}

function RemotePdf({ address }: { address: string }) {
  const styles = useStyles(PreviewStyles);
  const [loaded, setLoaded] = useState<{ base64?: string; failed?: boolean }>({});
  useEffect(() => {
    // The effect also runs when `loaded` changes. This check stops it from loading again once
    // there is a result. The retry button sets a new empty object, which passes the check and
    // starts another attempt.
    if (loaded.base64 || loaded.failed) return;
    let isOpen = true;
    loadDocument(address).then(
      (base64) => isOpen && setLoaded({ base64 }),
      () => isOpen && setLoaded({ failed: true }),
    );
    // Runs on unmounting and before the effect's next run, so that an answer arriving late is
    // ignored.
    return () => {
      isOpen = false;
    };
  }, [address, loaded]);
  if (loaded.base64) return <Pdf base64={loaded.base64} />;
  if (loaded.failed) {
    return (
      <Failed>
        <KovButton secondary title="Tentar de novo" onPress={() => setLoaded({})} />
      </Failed>
    );
  }
  return (
    <View style={styles.centred}>
      <KovActivityIndicator size="large" />
      <KovText secondaryText>Buscando o documento</KovText>
    </View>
  );
}

/**
 * `children` is room for a way out of the failure. `RemotePdf` puts its retry button there, since
 * a new request may succeed.
 */
function Failed({ children }: { children?: ReactNode }) {
  const styles = useStyles(PreviewStyles);
  return (
    <View style={styles.centred}>
      <KovText title accessibilityRole="header" style={styles.text}>
        {inLanguage('Não conseguimos mostrar o documento', "We couldn't show the document")}
      </KovText>
      <KovText secondaryText style={styles.text}>
        {inLanguage(
          'Confira sua conexão e tente de novo em alguns minutos.',
          'Check your connection and try again in a few minutes.',
        )}
      </KovText>
      {children}
    </View>
  );
}

/** The button's default action. */
function download({ documentType, resource, fileName = 'documento.pdf', mimetype = 'application/pdf' }: PreviewParams) {
  // An address goes to `openURL`, while other documents are shared as a file. The default name and
  // MIME type are for a PDF, so a caller with a picture passes its own.
  const done =
    documentType === PREVIEW_TYPES.PDF_URL
      ? KovLinking.openURL(resource)
      : KovShare.shareBase64({ base64Content: resource, fileName, mimetype });
  // Nothing awaits this promise, so its failure is handled here.
  done.catch(KovAlert.error);
}

function Buttons({ navigation, ...params }: PreviewParams & { navigation: any }) {
  const { buttonMode, rigthButtonLabel, rigthButtonAction, leftButtonLabel, leftButtonAction } = params;
  const styles = useStyles(PreviewStyles);

  // This mode has one button and doesn't close the preview. `rigthButtonAction` replaces the
  // download instead of running after it.
  if (buttonMode === BUTTON_MODE.DOWNLOAD_PDF) {
    return (
      <View testID="BUTTONS_VIEW_CONTAINER" style={styles.buttons}>
        <KovButton
          primary
          testID="DOWNLOAD_BUTTON_CONTAINER"
          textProps={{ testID: 'DOWNLOAD_BUTTON_TEXT' }}
          title={rigthButtonLabel ?? 'Baixar o pdf pelo navegador'}
          onPress={() => (rigthButtonAction ? rigthButtonAction() : download(params))}
          style={styles.button}
        />
      </View>
    );
  }
  // Any other mode, or none, gives a preview without buttons.
  if (buttonMode !== BUTTON_MODE.CONFIRM && buttonMode !== BUTTON_MODE.DELETE) return null;

  /** Closes the preview first. The action may open another screen, and going back from there shouldn't lead here again. */
  const closeAnd = (action?: () => void) => () => {
    navigation.goBack();
    action?.();
  };
  const deletes = buttonMode === BUTTON_MODE.DELETE;
  return (
    <View style={styles.buttons}>
      <KovButton
        transparentSecondary
        title={leftButtonLabel || 'Escolher Outra'}
        onPress={closeAnd(leftButtonAction)}
        style={styles.button}
      />
      <KovButton
        primary={!deletes}
        error={deletes}
        title={rigthButtonLabel || (deletes ? 'Excluir' : 'Usar Essa')}
        onPress={closeAnd(rigthButtonAction)}
        style={styles.button}
      />
    </View>
  );
}
