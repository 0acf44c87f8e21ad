// The tables of screens that the base bundle holds, a line for each.
export { developerScreens } from '@/base/developer/screens';
export { deviceScreens } from '@/base/device/screens';
export { homeScreens } from '@/base/home/screens';
export { lifeProofScreens } from '@/base/life-proof/screens';
export { loginScreens } from '@/base/login/screens';
export { menuScreens } from '@/base/menu/screens';
export { messageScreens } from '@/base/messages/screens';
export { passwordScreens } from '@/base/passwords/screens';
export { profileScreens } from '@/base/profile/screens';
export { registrationScreens } from '@/base/registration/screens';
export { securityScreens } from '@/base/security/screens';
export { settingsScreens } from '@/base/settings/screens';
export { sharedScreens } from '@/base/shared/screens';
export { billScreens } from '@/payments/bills/screens';
export { monthlyStatementScreens } from '@/payments/statement/monthly/screens';
export { scanScreens } from '@/pix/scan/screens';
