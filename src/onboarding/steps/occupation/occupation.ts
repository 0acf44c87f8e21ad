import { KovUser } from '@/core/user';
import type { Option } from '@/design-system/components/choice/options';
import { ParameterConstants } from '../../core/codes';
import { codeOf } from '../form/options';
import type { Occupation } from './operations';

/** The fields of the task, which the bank names. */
export const FIELDS = { position: /cargo/i, income: /renda/i, since: /ano|início/i };

/** The type of occupation for students. Only their names in the bank's list say what the others mean. */
export const NO_OCCUPATION = 12;
export const STUDENT_PROFESSIONS = [179, 200];
const SELF_EMPLOYED = /aut[oô]nom|liberal/i;
const RETIRED = /aposentad|pensionista/i;

/** For types of occupation without positions. */
const NO_POSITION: Option = { id: '0', label: 'Sem cargo' };
export const orNoPosition = (positions: Option[]) => (positions.length ? positions : [NO_POSITION]);

const { CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE, CLIENT_UPGRADE_ACCOUNT_PRODUCT_CODE } = ParameterConstants;

export const NO_OCCUPATION_YET = { profession: '', nature: '', natureName: '', employer: '', position: '', since: '' };
type OccupationDraft = typeof NO_OCCUPATION_YET;

const isStudent = (profession: string) => STUDENT_PROFESSIONS.includes(Number(profession));

/** The type of occupation that follows from the profession. Empty if the applicant has to choose it. */
export const impliedNature = (profession: string) => (isStudent(profession) ? String(NO_OCCUPATION) : '');

/** The possible types of employment depend on the profession, so earlier choices are reset. */
export function withProfession(draft: OccupationDraft, profession: string): OccupationDraft {
  if (profession === draft.profession) return draft;
  return { ...NO_OCCUPATION_YET, profession, nature: impliedNature(profession) };
}

export const hasDetails = ({ profession, nature }: OccupationDraft) =>
  nature !== '' && !isStudent(profession) && Number(nature) !== NO_OCCUPATION;
export const hasEmployer = (draft: OccupationDraft) => hasPosition(draft) && !SELF_EMPLOYED.test(draft.natureName);
export const hasPosition = (draft: OccupationDraft) => hasDetails(draft) && !RETIRED.test(draft.natureName);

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
