import { screensFor } from '@/core/bundles';

export const registerScreens = screensFor(['in Brazil'], {
  MyRegister: () => import('./MyRegister'),
  EmailRegister: () => import('./EmailRegister'),
});
