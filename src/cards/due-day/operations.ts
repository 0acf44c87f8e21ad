/*
 * Defines the requests for reading the possible due days and for changing the day, the latter with
 * its text for a refusal.
 */
import { service } from '@/core/request';
import { cardChange } from '../store/operations';

export const requestDueDates = service('ServicoCentralCartoes').post<
  { codigoModalidade: number },
  number[],
  { centralCartoesV2: { diasPossiveisVencimento?: { diaVencimento: number }[] } }
>('diasVencimento', {
  empty: 'Os dias de vencimento estão indisponíveis no momento.',
  // A missing list is read as an empty one, and entries for 5 and 10 become [5, 10].
  read: ({ centralCartoesV2: { diasPossiveisVencimento = [] } }) =>
    diasPossiveisVencimento.map(({ diaVencimento }) => diaVencimento),
});

export const requestModifyVencimentDay = cardChange<{ numeroContaCartao: string; diaVencimento: number }>(
  'alterarDiaVencimento',
  'Não é permitida alteração de dia de vencimento no período inferior a 30 dias.',
);
