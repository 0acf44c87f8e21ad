// What other areas use of the registration data. Its screens are opened by their names.

export { ProfilePhoto } from './photo/ProfilePhoto';
export { useProfileImage } from './photo/useProfileImage';
export { SCREEN_FOR_REGISTRATION } from './SCREEN_FOR_REGISTRATION';
