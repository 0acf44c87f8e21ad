export { KovFileSystem, KovShare, type SharedFile } from './files';
export { KovClipboard } from './KovClipboard';
export { KovLinking } from './KovLinking';
export { safeFileName } from './safe-file-name';
