export type { DocumentItem } from './document-items';
export { KovDocumentList, type KovDocumentListProps } from './KovDocumentList';
export { KovDocumentPreviewScreen } from './KovDocumentPreviewScreen';
export { KovDocumentSelector, type OnDocument, type SelectorOptions } from './KovDocumentSelector';
export type { PreviewParams } from './preview-params';
