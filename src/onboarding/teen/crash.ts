import { AnalyticsCentral } from '@/core/analytics';

export const crash = {
  /** Reports what broke a screen of the teenager's account and card, and gives it back. */
  handle(error: unknown): unknown {
    try {
      AnalyticsCentral.getInstance().sendPiwikEvent('Brotal', 'Cartão - Quebra', (error as Error | null)?.stack ?? String(error));
      return error;
    } catch (failure) {
      return failure;
    }
  },
};
