// What other areas use of the passwords. Their screens are opened by their names.

export { startAccountChallenge } from './client';
export { closePasswordCentral } from './closePasswordCentral';
export { PasswordChangeNavigation, recoverWithCard, recoverWithSMS } from './forgotten/ways';
export { PasswordType } from './kinds';
export { executeGetPhoneNumbers } from './operations';
