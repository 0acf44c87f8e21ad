/** A bundle whose screens ask for documents lists this among its screens, under this name. */
export { KovDocumentPreviewScreen as default } from '@/ui-kit/document/KovDocumentPreviewScreen';
