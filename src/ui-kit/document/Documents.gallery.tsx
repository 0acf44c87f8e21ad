/*
 * Shows the document list and the preview screen with sample data, without a navigator. The list's
 * `navigate` stores the params it receives, and `Preview` hands them to the preview screen, which
 * then appears below the list. The second sample opens the preview directly with three
 * combinations of document type and buttons.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovDocumentList, KovDocumentPreviewScreen } from '.';
import { samplePdf } from './sample-pdf';

const { DOCUMENT_TYPES, BUTTON_MODE } = KovDocumentPreviewScreen;

function drawPicture() {
  const canvas = document.createElement('canvas');
  canvas.width = 320;
  canvas.height = 200;
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.fillStyle = '#9FC4C9';
  context.fillRect(0, 0, 320, 200);
  context.fillStyle = '#FFB938';
  context.fillRect(200, 60, 60, 60);
  // `toDataURL` gives `data:image/png;base64,` followed by the content. Base64 has no commas, so
  // the second part is the bare content.
  return canvas.toDataURL().split(',')[1];
}

const picture = drawPicture();

/**
 * `goBack` does nothing, so buttons that close the preview leave it in place here. The fixed
 * height gives the screen's flexible content something to fill.
 */
function Preview({ params }: { params: object }) {
  return (
    <View style={{ height: 560 }}>
      <KovDocumentPreviewScreen navigation={{ goBack() {}, state: { params } }} />
    </View>
  );
}

export default () => {
  const [shown, setShown] = useState<object>();
  return (
    <>
      <Sample title="KovDocumentList">
        <KovDocumentList
          headerText="Documentos do veículo"
          showEditOption
          navigation={{ navigate: (_: string, params: object) => setShown(params) }}
          previewRouteName="Preview"
          maxItems={4}
          multiFormat
          items={[
            { name: 'Certificado de registro e licenciamento', required: true, type: 'pdf', base64: samplePdf },
            { name: 'Frente do veículo', required: true, type: 'image', base64: picture },
            { name: 'Traseira do veículo', required: true },
          ]}
        />
        {shown && <Preview params={shown} />}
      </Sample>
      <Sample title="KovDocumentPreviewScreen">
        <Preview
          params={{ documentType: DOCUMENT_TYPES.PDF_BASE64, buttonMode: BUTTON_MODE.DOWNLOAD_PDF, resource: samplePdf }}
        />
        <Preview params={{ documentType: DOCUMENT_TYPES.IMAGE, buttonMode: BUTTON_MODE.CONFIRM, resource: picture }} />
        <Preview params={{ documentType: DOCUMENT_TYPES.PDF_URL, buttonMode: BUTTON_MODE.DELETE, resource: 'http://x' }} />
      </Sample>
    </>
  );
};
