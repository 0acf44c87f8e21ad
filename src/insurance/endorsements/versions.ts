import { checkUserInPilot } from '../kit/gates';

/** What a customer gets of a product, by the pilots that change it. The first one that the customer is in counts. */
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

/** The names under which the insurer keeps its menus of changes. Other products have one, named like them. */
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

/** The insurer's versions of the registration data. */
const dataVersions: Record<string, Variants> = {
  empresarial: { pilots: { [PilotKeys.EndossoCadastralEmpresarial]: 'v3' }, otherwise: 'v2' },
  itensPessoais: { pilots: { [PilotKeys.EndorsementRegistrationData]: 'v3' }, otherwise: 'v1' },
  acidentesPessoais: { pilots: { [PilotKeys.AccidentRegistrationData]: 'v2' }, otherwise: 'v1' },
};

const homeCancellation: Variants = { pilots: { [PilotKeys.ResidentialEndorsementsV3]: 'v3' }, otherwise: 'v1' };

/** The insurer's versions of the list of reasons for a cancellation. */
const reasonVersions: Record<string, Variants> = { residencial: homeCancellation };

/** The insurer's versions of a cancellation. */
const cancellationVersions: Record<string, Variants> = {
  residencial: homeCancellation,
  empresarial: always('v2'),
  cartaoProtegido: always('v2'),
};

const chosen = (table: Record<string, Variants>, product: string, usual: string) => {
  const { pilots, otherwise } = table[product] ?? always(usual);
  return Object.entries(pilots).find(([pilot]) => checkUserInPilot(pilot))?.[1] ?? otherwise;
};

export const menuOf = (product: string) => chosen(menus, product, product);
export const dataVersionOf = (product: string) => chosen(dataVersions, product, 'v1');
export const reasonVersionOf = (product: string) => chosen(reasonVersions, product, 'v1');
export const cancellationVersionOf = (product: string) => chosen(cancellationVersions, product, 'v1');

/** Companies outside the pilot cancel with the insurer's people. */
export const maySelfCancel = (product: string) =>
  product !== 'empresarial' || checkUserInPilot(PilotKeys.EndossoCancelamentoEmpresarial);
