/** Other areas open the registration with this name. */
export const SCREEN_FOR_REGISTRATION = 'CustomerProfileScreens';
