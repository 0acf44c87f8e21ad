export { KovDocumentPreviewScreen as default } from '@/ui-kit/document/KovDocumentPreviewScreen';
