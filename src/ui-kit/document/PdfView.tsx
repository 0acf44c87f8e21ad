import { useEffect, useId, useState } from 'react';
import ReactNativeBlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';
import { KovActivityIndicator } from '../basics/KovActivityIndicator';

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
  const [source] = useState({ uri: `data:application/pdf;base64,${base64}`, cacheFileName });
  useEffect(
    () => () => {
      ReactNativeBlobUtil.fs.unlink(`${ReactNativeBlobUtil.fs.dirs.CacheDir}/${cacheFileName}`).catch(() => {});
    },
    [cacheFileName],
  );
  return (
    <Pdf
      source={source}
      trustAllCerts={false}
      fitPolicy={0}
      maxScale={5}
      renderActivityIndicator={() => <KovActivityIndicator size="large" />} // otherwise it's the text "0.00%"
      onError={onError}
      style={{ flex: 1 }}
    />
  );
}
