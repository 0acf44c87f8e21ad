export { KovFileSystem, KovShare, type SharedFile } from './files';
export { KovClipboard } from './KovClipboard';
export { KovLinking } from './KovLinking';
export { KovShareFile } from './KovShareFile';
export { safeFileName } from './safe-file-name';
