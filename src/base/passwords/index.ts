// For use by other areas. Screens are opened by name.

export { closePasswordCentral } from './closePasswordCentral';
export { PasswordChangeNavigation, recoverWithCard, recoverWithSMS } from './forgotten/ways';
export { PasswordType } from './kinds';
export { executeGetPhoneNumbers } from './operations';
