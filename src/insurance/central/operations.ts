import { readJson } from '@/core/request';
import { formSystem, policySystem, relationshipSystem } from '../kit/systems';
import type { Info, Infos } from '../policies/operations';
import type { WireBeneficiary } from '../policies/records';

/** A tab of the insurance centre. */
export interface InsuranceGroup {
  grupoId: number;
  /** The name with which the home screen opens the tab. */
  aba: string;
  titulo: string;
  nomeProduto: string;
  textoPreco?: string;
}

export const listGroups = policySystem.get<void, { grupos?: InsuranceGroup[] }>('v1/central/grupos');

export const listGroupedProposals = policySystem.get<
  { grupoId: number },
  (Infos[number] & { proposalId: number })[],
  { propostas?: (Info & { propostaId: number })[] }
>('v1/central/propostas/agrupadas', {
  read: ({ propostas = [] }) =>
    propostas.map(({ propostaId, titulo, descricao }) => ({ proposalId: propostaId, title: titulo, description: descricao })),
});

export const getPolicyDetail = policySystem.get<
  { id: number },
  { apoliceId: number; apoliceTitulo?: string },
  { proposta: { apoliceId: number; detalheApolice?: { titulo: string }[] } }
>('v5/apolice/{id}', {
  read: ({ proposta: { apoliceId, detalheApolice } }) => ({ apoliceId, apoliceTitulo: detalheApolice?.at(0)?.titulo }),
});

/** What isn't always possible: a claim, a change or cancellation, another way to pay, a renewal, and an inspection before the beginning. */
export type PolicyService = 'SINISTRO' | 'ALTERACAO' | 'PAGAMENTO' | 'RENOVACAO' | 'VISTORIA';

export const listContractedCoverages = policySystem.get<
  { id: number },
  {
    /** Some insurance only has assistances. */
    coberturas?: { nome: string; valor: number }[];
    /** The policy has ended. It's still listed for a while. */
    indicadorEncerrado: boolean;
    /** What the customer can't do with this policy at the moment. */
    servicosIndisponiveis?: PolicyService[];
  }
>('v1/apolice/{id}/coberturas');
/** Entries with a `servicoId` can be requested in the app. */
export const listContractedAssistances = policySystem.get<
  { id: number },
  { assistencias?: { nome: string; servicoId?: number }[] }
>('v1/apolice/{id}/assistencias');

interface ClientOffer {
  textoOferta: Info;
  textoParametroOferta: { tela?: string };
}

/** Fails if the customer has no offer. */
export const getClientOffers = relationshipSystem.get<{ key: string }, ClientOffer, Record<keyof ClientOffer, string>>(
  'v1/consultar-ofertas-clientes/{key}/1/22/2',
  {
    read: (offer) => ({
      textoOferta: readJson(offer.textoOferta),
      textoParametroOferta: readJson(offer.textoParametroOferta),
    }),
  },
);
export const confirmClientOffer = relationshipSystem.get<{ key: string }>(
  'v2/confirmar-efetivacao-oferta-cliente-kov-corretora/{key}/1/22/2',
  { changes: true },
);

export const getCadenzoConfigurationParameter = relationshipSystem.get<
  { group: string; name: string },
  { valorParametro: string }
>('v1/consultar-parametro-configuracao-cadenzo/{group}/{name}');

export const getBankProposal = formSystem.get<
  { key: number },
  { textoPlanoContrato: string; listaBeneficiario?: WireBeneficiary[] }
>('v1/apolice/propostaKovara/{key}');
