export { KovBankLogo } from './KovBankLogo';
export { KovGridImage } from './KovGridImage';
export { KovImage } from './KovImage';
