/*
 * Lists the same banks for every credit line in the sandbox. Codes become numbers, so "033" is 33.
 */
import { allBanks } from '@/journeys/bank-account/sandbox';
import { ANY, answer } from '@/sandbox';
import { listBanks } from './operations';

export const answers = [
  answer(
    listBanks,
    () => ({ listaInstituicao: allBanks.map(({ valor, texto }) => ({ codigoBanco: Number(valor), nomeBanco: texto })) }),
    { fields: { codigoLinhaCredito: ANY } },
  ),
];
