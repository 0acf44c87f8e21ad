import { listIn, tidyJson, withMembers } from '@/core/request';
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

const groupIn: (group: object) => InsuranceGroup = withMembers({
  grupoId: /^(id|codigo|numero)/i,
  aba: /^(aba|tipo|chave|sigla)/i,
  titulo: /^(titulo|nome|descricao)(?!.*produto)/i,
  nomeProduto: /produto/i,
});
interface Groups {
  grupos: InsuranceGroup[];
}
export const listGroups = policySystem.get<void, Groups, Groups>('v1/central/grupos', {
  list: 'grupos',
  texts: { grupos: [{ aba: '', titulo: '', nomeProduto: '' }] },
  read: ({ grupos }) => ({ grupos: grupos.map(groupIn) }),
});

export const listGroupedProposals = policySystem.get<
  { grupoId: number },
  (Infos[number] & { proposalId: number })[],
  { propostas: (Info & { propostaId: number })[] }
>('v1/central/propostas/agrupadas', {
  list: 'propostas',
  texts: { propostas: [{ titulo: '', descricao: '' }] },
  read: ({ propostas }) =>
    propostas.map(({ propostaId, titulo, descricao }) => ({ proposalId: propostaId, title: titulo, description: descricao })),
});

export const getPolicyDetail = policySystem.get<
  { id: number },
  { apoliceId: number; apoliceTitulo: string },
  { proposta: { apoliceId: number; detalheApolice: { titulo: string }[] } }
>('v5/apolice/{id}', {
  read: ({ proposta }) => ({
    apoliceId: proposta.apoliceId,
    apoliceTitulo: proposta.detalheApolice[0].titulo,
  }),
});

/** What isn't always possible: a claim, a change or cancellation, another way to pay, a renewal, and an inspection before the beginning. */
export type PolicyService = 'SINISTRO' | 'ALTERACAO' | 'PAGAMENTO' | 'RENOVACAO' | 'VISTORIA';

// The insurer may call what a policy covers something else.

interface Coverages {
  coberturas: { nome: string; valor?: number }[];
  /** The policy has ended. It's still listed for a while. */
  indicadorEncerrado?: boolean;
  /** What the customer can't do with this policy at the moment. */
  servicosIndisponiveis?: PolicyService[];
}
const coverageIn = withMembers({ nome: /^(nome|titulo|texto|descricao)/i, valor: /^valor/i });
export const listContractedCoverages = policySystem.get<{ id: number }, Coverages, Partial<Coverages>>(
  'v1/apolice/{id}/coberturas',
  {
    read: ({ indicadorEncerrado, servicosIndisponiveis, ...answer }) => ({
      coberturas: listIn(answer).map(coverageIn),
      indicadorEncerrado,
      servicosIndisponiveis,
    }),
  },
);

/** Entries with a `servicoId` can be requested in the app. */
interface ContractedAssistance {
  nome: string;
  servicoId?: number;
}
const assistanceIn: (assistance: object) => ContractedAssistance = withMembers({
  nome: /^(nome|titulo|texto|descricao)/i,
  servicoId: /^(id|codigo|numero).*servico/i,
});
export const listContractedAssistances = policySystem.get<{ id: number }, ContractedAssistance[], Record<string, object[]>>(
  'v1/apolice/{id}/assistencias',
  { read: (answer) => listIn(answer).map(assistanceIn) },
);

interface ClientOffer {
  textoOferta: Info;
  textoParametroOferta: { tela?: string };
}

/** Fails if the customer has no offer. */
export const getClientOffers = relationshipSystem.get<{ key: string }, ClientOffer, Record<keyof ClientOffer, string>>(
  'v1/consultar-ofertas-clientes/{key}/1/22/2',
  {
    read: (offer) => ({
      textoOferta: tidyJson(offer.textoOferta),
      textoParametroOferta: tidyJson(offer.textoParametroOferta),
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
>('v1/apolice/propostaKovara/{key}', { list: 'listaBeneficiario' });
