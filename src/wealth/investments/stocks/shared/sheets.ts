import { useEffect } from 'react';
import { inBrasiliaText } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { isNo } from '@/core/text';
import { tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { reportStocks } from './events';
import { getHourMarket, type MarketHours } from './operations';

/** Returns whether the market is open, and tells the customer if it isn't. */
function passesMarket({ indicadorMercadoAberto, horarioInicio, horarioLimite }: MarketHours) {
  if (!isNo(indicadorMercadoAberto)) return true;
  const text = `Você pode enviar ordens em dias úteis, das ${horarioInicio} às ${horarioLimite}${inBrasiliaText()}.`;
  tell({ title: 'Mercado fechado', text, yes: 'OK' });
  return false;
}

/** Loads the current state, because the market may have closed since the screen was opened. */
export async function whenMarketOpen(action: () => void): Promise<void> {
  const hours = await run(() => getHourMarket(), { again: () => void whenMarketOpen(action) });
  if (hours && passesMarket(hours)) action();
}

/** For screens that are useless without their data. After an error, the customer gets a message and leaves. */
export function useLeavingOnFailure(error: Error | null, navigation: Navigation, path: string, event: string) {
  useErrorAlert(error, { leave: navigation.goBack });
  useEffect(() => {
    if (error) reportStocks(path, event);
  }, [error, path, event]);
}
