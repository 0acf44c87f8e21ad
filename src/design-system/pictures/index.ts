export { type Picture, SourceController } from './SourceController';
export { base64Uri, type Img, remoteAddress } from './source';
