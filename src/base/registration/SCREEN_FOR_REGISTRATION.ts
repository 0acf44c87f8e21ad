/** Under this name other areas open the registration data. */
export const SCREEN_FOR_REGISTRATION = 'CustomerProfileScreens';
