import { KovBundleNavigation } from '@/core/bundles';
import { KovError, LoginEnded } from '@/core/errors';
import { KovNavigation, KovRenderer } from '@/core/navigation';
import { wayToNewLogin } from '@/journeys/task/expired';
import { alertError } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { DEFAULT_ERROR_MESSAGE } from './answers';
import { parseServerErrorText } from './texts';

const NO_PRIVILEGE = 'Sem privilégio para acessar o recurso.';

export const closeBundle = () => KovBundleNavigation.closeBundle();

/** The pension company's error for phones that aren't authorised. It opens the screen for authorising the phone. */
export function checkNoPrivilegeError(error: Error): boolean {
  const message = error instanceof KovError ? error.title : error.message;
  if (message.toUpperCase() !== NO_PRIVILEGE.toUpperCase()) return false;
  void KovRenderer.render('tela/AutorizacaoParaTransacoesFinanceiras/entrada');
  closeBundle();
  return true;
}

function tell(error: Error, then?: () => void, title?: string) {
  if (error instanceof LoginEnded || checkNoPrivilegeError(error)) return;
  if (wayToNewLogin(error)) return alertError(error);
  // For other errors, which are our own mistakes, the alert finds the words.
  const told = error instanceof KovError ? parseServerErrorText(error) || DEFAULT_ERROR_MESSAGE : error;
  KovAlert.alert(told, 'ERROR', title, then);
}

/** Show an error, and define where the customer is afterwards: outside the bundle, on the previous screen, or on the same one. */
export const PensionExceptions = {
  close: (error: Error) => tell(error, closeBundle),
  back: (error: Error) =>
    tell(error, () => {
      const { navigation } = KovNavigation;
      if (navigation && navigation.getState().routes.length > 1) navigation.pop();
      else closeBundle();
    }),
  stay: (error: Error, title?: string) => tell(error, undefined, title),
  /** For screens that show the error themselves. */
  inPlace: (error: Error) => void checkNoPrivilegeError(error),
};
