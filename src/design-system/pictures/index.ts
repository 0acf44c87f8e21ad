export { type Picture, SourceController } from './SourceController';
export { base64Uri, dataUri, type Img, remoteAddress } from './source';
