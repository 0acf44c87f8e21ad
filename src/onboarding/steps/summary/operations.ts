/*
 * Declares the requests of the summary steps: the customer's e-mail addresses, the shortened card
 * name and the saving of that name. Callers of the first get plain texts, because `read` unpacks
 * the answer.
 */
import { isYes } from '@/core/text';
import { opening } from '../../core/operations';

/** Returns the preferred addresses. */
export const listClientEmails = opening.post<
  { codigoClienteOperador?: number; codigoClienteConsultar?: number },
  string[],
  { listaEmail?: { textoEmail: string; indicadorEmailPreferencial?: string }[] }
>('v1/email/listar', {
  // An answer without a list gives an empty array, so callers can join or count the addresses
  // without a check.
  read: ({ listaEmail = [] }) =>
    listaEmail.filter((each) => isYes(each.indicadorEmailPreferencial)).map((each) => each.textoEmail),
});

/** Shortens a name so that it fits on a card. */
export const findPersonalName = opening.post<
  { funcaoE: 1; tipoPessoaE: 1; nomeE?: string; tamanhoE: 20 },
  { nomePersonalizado: string }
>('v1/cartao/nome-personalizado', { empty: 'Não foi possível preparar o nome do seu cartão.' });

export const saveCardName = opening.post<{ numeroProtocoloSolicitacaoConta?: number; nomePersonalizadoCartaoVirtual: string }>(
  'v1/cartao/nome',
  { changes: 'draft' },
);
