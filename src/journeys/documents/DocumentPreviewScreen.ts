import type { ReactNode } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { KovDocumentPreviewScreen } from '@/ui-kit/document/KovDocumentPreviewScreen';
import type { PreviewParams } from '@/ui-kit/document/preview-params';

const DocumentPreviewScreen: (props: ScreenProps<PreviewParams>) => ReactNode = KovDocumentPreviewScreen;
export default DocumentPreviewScreen;
