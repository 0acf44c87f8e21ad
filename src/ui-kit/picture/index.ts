export { KovBankLogo } from './KovBankLogo';
export { KovGridImage, type KovGridImageProps } from './KovGridImage';
export { KovImage, type KovImageProps } from './KovImage';
