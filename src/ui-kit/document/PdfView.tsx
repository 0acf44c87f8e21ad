import { useEffect, useId, useState } from 'react';
import { Platform } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';
import { AccessibilityUtil } from '@/core/device';
import { KovError } from '@/core/errors';
import { KovActivityIndicator } from '../basics/KovActivityIndicator';
import { KovButton } from '../basics/KovButton';
import { KovAlert } from '../overlays/KovAlert';

export interface PdfViewProps {
  base64: string;
  onError(): void;
}

/**
 * The phone's PDF viewer needs a file, which is deleted afterwards. Each document has its own, because a screen below may show
 * another one.
 */
export function PdfView({ base64, onError }: PdfViewProps) {
  const cacheFileName = `documento${useId().replace(/\W/g, '')}.pdf`;
  const path = `${ReactNativeBlobUtil.fs.dirs.CacheDir}/${cacheFileName}`;
  const [source] = useState({ uri: `data:application/pdf;base64,${base64}`, cacheFileName });
  useEffect(
    () => () => {
      ReactNativeBlobUtil.fs.unlink(path).catch(() => {});
    },
    [path],
  );
  const openElsewhere = () =>
    ReactNativeBlobUtil.android
      .actionViewIntent(path, 'application/pdf')
      .catch(() => KovAlert.error(new KovError('Nenhum aplicativo deste aparelho abre PDF.')));
  return (
    <>
      {/* On Android the pages are pictures, without any text that could be read aloud. */}
      {Platform.OS === 'android' && AccessibilityUtil.isScreenReaderEnabled() && (
        <KovButton secondary title="Ler em outro aplicativo" onPress={openElsewhere} style={{ margin: 16 }} />
      )}
      <Pdf
        source={source}
        trustAllCerts={false}
        fitPolicy={0}
        maxScale={5}
        renderActivityIndicator={() => <KovActivityIndicator size="large" />} // otherwise it's the text "0.00%"
        onError={onError}
        style={{ flex: 1 }}
      />
    </>
  );
}
