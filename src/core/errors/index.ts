export { KovError } from '@/core/records';
export { ACCESS_EXPIRED, missingAccess } from './access';
export { awaitsColleague, leftToColleague, type MissingSignature, pendencyIn } from './colleague';
export { ErrorHandler } from './ErrorHandler';
export { LoginEnded } from './LoginEnded';
export * from './messages';
export {
  isAboutAccess,
  isBlockedPassword,
  isRefusal,
  isWrongPassword,
  lacksConnection,
  needsRelease,
  wrongPasswordText,
} from './refusals';
export { customerText, endSentences, inOneLine } from './texts';
