import { useEffect } from 'react';
import { inBrasiliaText } from '@/core/date';
import type { KovError } from '@/core/errors';
import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { isNo } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { type News, tellInSheet } from '@/journeys/asking/tellInSheet';
import { useFailureSheet } from '@/journeys/asking/useFailureSheet';
import { run } from '@/journeys/task/run';
import { report } from './events';
import { getHourMarket, type MarketHours } from './operations';

const CLOSED_MARKET_ERROR = '264000';

export const inform = (id: string, title: string, text?: string, onClose?: () => void) =>
  tellInSheet({ id, title, text, close: 'OK', onClose });

/** For `useFailureSheet`. */
export const genericError = (onClose?: () => void, id = 'BOTTOM_SHEET_GENERIC_ERROR_ID'): News => ({
  id,
  title: 'Não foi possível carregar',
  text: 'Aconteceu um problema por aqui. Tente de novo em alguns minutos.',
  close: 'OK',
  onClose,
});

export const isClosedMarket = ({ errorCode }: KovError) => errorCode === CLOSED_MARKET_ERROR;

export const refusalNews = (error: KovError, onClose?: () => void): News => ({
  id: isClosedMarket(error) ? 'CLOSED_MARKET_BACK_ID' : 'ERRORS_BACKEND_IDS',
  title: error.title,
  text: error.subject,
  close: 'OK',
  onClose,
});

/** For the `tell` of an order. */
export function tellRefusal(error: KovError): boolean {
  tellInSheet(refusalNews(error));
  return true;
}

/** Returns whether the market is open, and tells the customer if it isn't. */
export function passesMarket({ indicadorMercadoAberto, horarioInicio, horarioLimite }: MarketHours, id = 'CLOSED_MARKET_ID') {
  if (!isNo(indicadorMercadoAberto)) return true;
  const hours = horarioInicio && horarioLimite ? `, das ${horarioInicio} às ${horarioLimite}${inBrasiliaText()}` : '';
  inform(id, 'Mercado fechado', `Você pode enviar ordens em dias úteis${hours}.`);
  return false;
}

/** Loads the current state, because the market may have closed since the screen was opened. */
export async function whenMarketOpen(action: () => void, sheetId?: string): Promise<void> {
  async function offerRetry(error: Error) {
    const question = { title: 'Não foi possível continuar', text: customerText(error), yes: 'Tentar de novo', no: 'Agora não' };
    if (await ask(question)) await whenMarketOpen(action, sheetId);
  }
  const hours = await run(
    () => getHourMarket(),
    (error) => void offerRetry(error),
  );
  if (hours && passesMarket(hours, sheetId)) action();
}

/** For screens that are useless without their data. After an error, the customer gets a message and leaves. */
export function useLeavingOnFailure(error: Error | null, navigation: Navigation, path: string, event: string) {
  useFailureSheet(error, () => genericError(() => navigation.goBack()));
  useEffect(() => {
    if (error) report(path, event);
  }, [error, path, event]);
}
