import { KovError } from '@/core/errors';
import { fetchDossieAsync } from './operations';
import { isRefused } from './states';

/**
 * For the order that confirms a remittance. The bank may only say yes. Whether a colleague still has to sign, or the remittance was
 * refused, is then in the list. After a lost answer, the list must also show that the bank has got the order: `isConfirmed`.
 */
export const stateInList = (number: number, isConfirmed: (state?: string) => boolean, refusal: string) => ({
  isUnderWay: ({ nomeEstadoDossie }: { nomeEstadoDossie?: string }) => !nomeEstadoDossie,
  async lookUp(_: unknown, told?: object) {
    const found = (await fetchDossieAsync()).find(({ numeroIdentificadorDossie }) => numeroIdentificadorDossie === number);
    if (isRefused(found?.nomeEstadoDossie)) return new KovError(refusal);
    return told || isConfirmed(found?.nomeEstadoDossie) ? found : undefined;
  },
});
