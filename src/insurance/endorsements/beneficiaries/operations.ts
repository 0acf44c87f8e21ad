import { KovError } from '@/core/errors';
import { mayFindNothing } from '@/core/request';
import { policySystem } from '../../kit/systems';
import { type Beneficiary, namedIn } from '../../quote/beneficiaries/beneficiaries';
import { changePolicy, type PolicyKey } from '../operations';

interface WireBeneficiary {
  id?: number;
  nome: string;
  parentesco: string;
  codigoParentesco: string;
  porcentagem: number;
  documento?: string;
}

export const fetchLifeBeneficiaries = policySystem.get<
  { proposalId: number },
  Beneficiary[],
  { beneficiarios: WireBeneficiary[] }
>('v1/endossos/{proposalId}/beneficiarios', {
  read: ({ beneficiarios }) =>
    namedIn(
      beneficiarios.map(({ nome, parentesco, codigoParentesco, porcentagem, documento }, place) => ({
        key: place + 1,
        label: nome,
        cpf: documento ?? '',
        value: porcentagem,
        kinship: parentesco,
        kinshipId: codigoParentesco,
      })),
    ),
});

export const updateLifeBeneficiaries = changePolicy<{ proposalId: number; beneficiarios: WireBeneficiary[] }>(
  'v1/endossos/{proposalId}/beneficiarios',
);

export const writeBeneficiary = ({ label, cpf, value, kinship, kinshipId }: Beneficiary): WireBeneficiary => ({
  nome: label,
  documento: cpf || undefined,
  porcentagem: value,
  parentesco: kinship,
  codigoParentesco: kinshipId,
});

/** A person who receives money for an insured home or business. */
interface InsuredParty {
  numeroTipo: number;
  tipo: string;
  nome: string;
  documento: string;
  tipoDocumento: string;
  /** Whether this person also owns the insured property. Only sent for business insurance. */
  indicadorProprietario?: boolean;
}

interface PartiesAnswer {
  /** The title, if the insurer sends one. */
  tela?: string;
  beneficiarios?: InsuredParty[];
  /** `beneficiarios`, as business insurance calls them. */
  lsBeneficiarios?: InsuredParty[];
}

type Versioned = PolicyKey & { version: string };

export const fetchInsuredParties = policySystem.get<Versioned, PartiesAnswer>(
  '{version}/endossos/{product}/{proposalId}/beneficiarios',
  mayFindNothing,
);

export async function loadInsuredParties(policy: Versioned) {
  const { tela = 'Quem recebe a indenização', beneficiarios, lsBeneficiarios } = await fetchInsuredParties(policy);
  const parties = beneficiarios ?? lsBeneficiarios;
  // Business insurance is the only type for which the list can be missing.
  if (!parties && policy.product !== 'empresarial') throw new KovError('A seguradora não enviou os beneficiários.');
  return { title: tela, parties: parties ?? [] };
}
