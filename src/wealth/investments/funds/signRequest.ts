import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { FLOW_MY_FOUNDS } from './catalogue/flows';
import { confirmFundRequest, type FundRequest, findFundRequest } from './operations';

/**
 * Signs an order to invest or redeem that the bank has checked. Returns it once it is done, and otherwise undefined. `leave` leads to
 * where customers can see it, if that isn't the account's statement.
 */
export async function signRequest(movement: Movement, { numeroSolicitacao }: FundRequest, leave?: () => void) {
  const done = await sign<FundRequest>({
    title: movement,
    leave,
    send: (password) => confirmFundRequest({ numeroSolicitacao }, password),
    lookUp: () => findFundRequest({ numeroSolicitacao }).then((found) => (found.numeroDocumento ? found : undefined)),
  });
  return done?.answer;
}

/** Returns to the screen where the order began. If it was opened by a link, the customer's funds are shown. */
export function leaveOrder(navigation: Navigation) {
  const { routes } = navigation.getState();
  const application = routes.findIndex(({ name }) => name === 'FundApplicationScreen');
  const below = routes.slice(0, application < 0 ? -1 : application);
  if (below.length > 0) navigation.pop(routes.length - below.length);
  else showFunds(FLOW_MY_FOUNDS, navigation);
}

/** Replaces everything by the customer's funds. Young customers have a screen of their own for them. */
export function showFunds(flow: number, navigation: Navigation) {
  const funds = KovUser.isBrotal() ? routeTo('KovCashIndexScene') : routeTo('InvestmentFunds', { flow });
  KovNavigation.reset(0, [funds], navigation);
}
