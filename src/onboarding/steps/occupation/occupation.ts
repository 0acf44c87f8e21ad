import { KovUser } from '@/core/user';
import { ParameterConstants } from '../../core/codes';
import { codeOf } from '../form/options';
import type { Occupation } from './operations';

/** `codigoCampo` */
export const FIELD = { POSITION: 11, INCOME: 12, SINCE: 13 };

export const NATURE = { EMPLOYEE: 1, PUBLIC_SERVANT: 2, SELF_EMPLOYED: 3, OWNER: 4, RETIRED: 5, NO_OCCUPATION: 12 };
export const STUDENT_PROFESSIONS = [179, 200];
const WITHOUT_EMPLOYER = [NATURE.SELF_EMPLOYED, NATURE.RETIRED, NATURE.NO_OCCUPATION];
const { CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE, CLIENT_UPGRADE_ACCOUNT_PRODUCT_CODE } = ParameterConstants;

export const NO_OCCUPATION_YET = { profession: '', nature: '', employer: '', position: '', since: '' };
type OccupationDraft = typeof NO_OCCUPATION_YET;

const isStudent = (profession: string) => STUDENT_PROFESSIONS.includes(Number(profession));

/** The possible types of employment depend on the profession, so earlier choices are reset. */
export function withProfession(draft: OccupationDraft, profession: string): OccupationDraft {
  if (profession === draft.profession) return draft;
  return { ...NO_OCCUPATION_YET, profession, nature: isStudent(profession) ? String(NATURE.NO_OCCUPATION) : '' };
}

export const hasDetails = ({ profession, nature }: OccupationDraft) =>
  nature !== '' && !isStudent(profession) && Number(nature) !== NATURE.NO_OCCUPATION;
export const hasEmployer = ({ nature }: OccupationDraft) => nature !== '' && !WITHOUT_EMPLOYER.includes(Number(nature));
export const hasPosition = (draft: OccupationDraft) => hasDetails(draft) && Number(draft.nature) !== NATURE.RETIRED;

/** Returns a message about the first missing choice. Employer and position are only required for full accounts. */
export function occupationError(draft: OccupationDraft, productCode?: number | string, asksPosition = true): string | undefined {
  if (!draft.profession) return 'Profissão não informada. Por favor, selecione sua profissão!';
  if (!draft.nature) return 'Natureza da ocupação não informada. Por favor, selecione sua natureza da ocupação!';
  if (![CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE, CLIENT_UPGRADE_ACCOUNT_PRODUCT_CODE].includes(Number(productCode))) return;
  if (hasEmployer(draft) && !draft.employer) return 'Tipo de empregador não informado!';
  if (asksPosition && hasPosition(draft) && !draft.position) return 'Cargo não informado. Por favor, selecione seu cargo!';
}

export const yearError = (year: string) =>
  Number(year) >= 1900 && Number(year) <= KovUser.serverNow().getFullYear()
    ? undefined
    : 'Informe o ano com 4 dígitos, até o atual';

export const toOccupation = (draft: OccupationDraft, valorRenda?: number): Occupation => ({
  codigoOcupacao: Number(draft.profession),
  codigoNaturezaOcupacao: Number(draft.nature),
  codigoTipoEmpregador: codeOf(draft.employer),
  codigoNivelCargo: codeOf(draft.position),
  valorRenda,
  anoInicioOcupacao: hasDetails(draft) ? codeOf(draft.since) : undefined,
});
