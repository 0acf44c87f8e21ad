import { inPilot } from '@/core/features';

/** Depending on the pilots that a customer is in, a product has different versions. The first matching pilot is used. */
interface Variants {
  pilots: Record<string, string>;
  otherwise: string;
}

const PilotKeys = {
  LifeEndorsementsV2: 'ENDOSSOS_VIDA_V2',
  LifeEndorsementsV3: 'ENDOSSOS_VIDA_V3',
  ResidentialEndorsementsV3: 'ENDOSSOS_RESIDENCIAL_V3',
  EndossoCadastralEmpresarial: 'ENDOSSOS_EMPRESARIAL_V3',
  EndossoCancelamentoEmpresarial: 'ENDOSSO_CANCELAMENTO_EMPRESARIAL',
  EndorsementRegistrationData: 'ENDOSSO_DADOSCADASTRAIS_ITENS_PESSOAIS',
  AccidentRegistrationData: 'SEGURO_VIDA_ACIDENTES_PESSOAIS',
} as const;

const always = (otherwise: string): Variants => ({ pilots: {}, otherwise });

/** The insurer's names for the menus of changes. Products that aren't listed have one menu, with the product's name. */
const menus: Record<string, Variants> = {
  vida: {
    pilots: { [PilotKeys.LifeEndorsementsV3]: 'vida-v3', [PilotKeys.LifeEndorsementsV2]: 'vida-v2' },
    otherwise: 'vida',
  },
  residencial: {
    pilots: { [PilotKeys.ResidentialEndorsementsV3]: 'residencial-v3' },
    otherwise: 'residencial-sem-piloto',
  },
};

/** Which version of the contact details to request. */
const dataVersions: Record<string, Variants> = {
  empresarial: { pilots: { [PilotKeys.EndossoCadastralEmpresarial]: 'v3' }, otherwise: 'v2' },
  itensPessoais: { pilots: { [PilotKeys.EndorsementRegistrationData]: 'v3' }, otherwise: 'v1' },
  acidentesPessoais: { pilots: { [PilotKeys.AccidentRegistrationData]: 'v2' }, otherwise: 'v1' },
};

/** Which version of the persons who are paid after a claim to request. For companies, only the contact details have a newer one. */
const partiesVersions: Record<string, Variants> = { empresarial: always('v2') };

/** Which version of the cancellation to use. Its reasons only have one. */
const cancellationVersions: Record<string, Variants> = {
  residencial: { pilots: { [PilotKeys.ResidentialEndorsementsV3]: 'v3' }, otherwise: 'v1' },
  empresarial: always('v2'),
  cartaoProtegido: always('v2'),
};

const chosen = (table: Record<string, Variants>, product: string, usual: string) => {
  const { pilots, otherwise } = table[product] ?? always(usual);
  return Object.entries(pilots).find(([pilot]) => inPilot(pilot))?.[1] ?? otherwise;
};

export const menuOf = (product: string) => chosen(menus, product, product);
export const dataVersionOf = (product: string) => chosen(dataVersions, product, 'v1');
export const partiesVersionOf = (product: string) => chosen(partiesVersions, product, 'v1');
export const cancellationVersionOf = (product: string) => chosen(cancellationVersions, product, 'v1');

/** Outside the pilot, business insurance can only be cancelled by the insurer's staff. */
export const maySelfCancel = (product: string) => product !== 'empresarial' || inPilot(PilotKeys.EndossoCancelamentoEmpresarial);
