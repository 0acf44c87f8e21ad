/*
 * Declares the requests that take a proposal from its conditions to being sent, with the shapes of
 * what goes out and comes back.
 */
import { gateway, having } from '@/core/request';
import type { ProposalKey } from '../proposal/operations';

const imb = gateway('imb');

/** Problems that prevent a loan unless the customer accepts them. */
export interface Conditions {
  /**
   * A missing flag is treated by the screens as no condition.
   */
  existeCondicaoCheque?: boolean;
  existeCondicaoVencidos?: boolean;
  /**
   * Label of the switch. If it is missing or empty, the screen uses its own wording.
   */
  textoAceiteCheque?: string;
  textoAceiteObgVencidas?: string;
  /** "S" if accepted. */
  valorAceiteCheque?: string;
  valorObgVencidas?: string;
}
export const findConditions = imb.post<ProposalKey, Conditions>('v1/propostas/condicoes/consultar');

export const acceptConditions = imb.post<ProposalKey & Pick<Conditions, 'valorAceiteCheque' | 'valorObgVencidas'>>(
  'v1/propostas/condicoes/aceitar',
  { mayBeEmpty: true },
);

/** The customer has to accept each of these texts. */
export const getTermsAndConditions = imb.post<{ codigoLinhaCredito: number }, string[], { listaTermos?: { texto: string }[] }>(
  'v1/termos-condicoes/listar',
  {
    empty: 'Os termos e condições não foram encontrados.',
    // An answer without the list gives an empty array instead of failing in `map`.
    read: ({ listaTermos = [] }) => listaTermos.map(({ texto }) => texto),
  },
);

export const sendProposal = imb.post<ProposalKey, ProposalKey>('v1/propostas/enviar', {
  changes: true,
  ...having('numeroProposta'),
});
