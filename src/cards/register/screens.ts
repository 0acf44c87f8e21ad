import { screens } from '@/core/bundles';

export const registerScreens = screens({
  MyRegister: () => import('./MyRegister'),
  EmailRegister: () => import('./EmailRegister'),
});
