import { fetchDossieAsync } from './operations';

/**
 * For the order that confirms a remittance. The bank may only say yes. Whether a colleague still has to sign, or the remittance was
 * refused, is then in the list. After a lost answer, the list must also show that the bank has got the order: `isConfirmed`.
 */
export const stateInList = (number: number, isConfirmed: (state?: string) => boolean) => ({
  isUnderWay: ({ nomeEstadoDossie }: { nomeEstadoDossie?: string }) => !nomeEstadoDossie,
  async lookUp(_: unknown, told?: object) {
    const found = (await fetchDossieAsync()).find(({ numeroIdentificadorDossie }) => numeroIdentificadorDossie === number);
    return told || isConfirmed(found?.nomeEstadoDossie) ? found : undefined;
  },
});
