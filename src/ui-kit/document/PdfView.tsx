import { useEffect, useState } from 'react';
import ReactNativeBlobUtil from 'react-native-blob-util';
import Pdf from 'react-native-pdf';

export interface PdfViewProps {
  base64: string;
  onError(): void;
}

const FILE = 'documento.pdf';

/** The phone's PDF viewer needs a file, which is deleted afterwards. */
export function PdfView({ base64, onError }: PdfViewProps) {
  const [source] = useState({ uri: `data:application/pdf;base64,${base64}`, cacheFileName: FILE });
  useEffect(
    () => () => {
      ReactNativeBlobUtil.fs.unlink(`${ReactNativeBlobUtil.fs.dirs.CacheDir}/${FILE}`).catch(() => {});
    },
    [],
  );
  return <Pdf source={source} trustAllCerts={false} fitPolicy={0} maxScale={5} onError={onError} style={{ flex: 1 }} />;
}
