// For use by other areas. Screens are opened by name.

export { ProfilePhoto } from './photo/ProfilePhoto';
export { useProfileImage } from './photo/useProfileImage';
export { SCREEN_FOR_REGISTRATION } from './SCREEN_FOR_REGISTRATION';
