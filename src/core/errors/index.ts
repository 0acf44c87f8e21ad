export { ErrorHandler } from './ErrorHandler';
export { KovError } from './KovError';
export * from './messages';
export { buildErrorMessage, cleanErrorText, customerText } from './texts';
