import { gateway } from '@/core/request';
import type { ProposalKey } from '../proposal/operations';

const imb = gateway('imb');

/** What stands in the way of a loan unless the customer accepts it. */
export interface Conditions {
  existeCondicaoCheque?: boolean;
  existeCondicaoVencidos?: boolean;
  textoAceiteCheque?: string;
  textoAceiteObgVencidas?: string;
  /** "S": accepted. */
  valorAceiteCheque?: string;
  valorObgVencidas?: string;
}
export const findConditions = imb.post<ProposalKey, Conditions>('v1/propostas/condicoes/consultar');

export const acceptConditions = imb.post<ProposalKey & Pick<Conditions, 'valorAceiteCheque' | 'valorObgVencidas'>>(
  'v1/propostas/condicoes/aceitar',
  { mayBeEmpty: true },
);

/** Each is agreed to by itself. */
export const getTermsAndConditions = imb.post<{ codigoLinhaCredito: number }, string[], { listaTermos?: { texto: string }[] }>(
  'v1/termos-condicoes/listar',
  {
    empty: 'Os termos e condições não foram encontrados.',
    read: ({ listaTermos = [] }) => listaTermos.map(({ texto }) => texto),
  },
);

export const sendProposal = imb.post<ProposalKey, ProposalKey>('v1/propostas/enviar', { changes: true });
