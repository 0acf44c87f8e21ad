import { withDots } from '@/core/date';
import { flag, isYes } from '@/core/text';
import type { Option } from '@/design-system/components/choice/options';
import { codeOf, dayOf, idOf } from '../form/options';
import type { BasicData } from './operations';

/** `codigoCampo` */
export const FIELD = { GENDER: 1, SCHOOLING: 2, MARITAL_STATUS: 3 };

/** The groups of fields that a task has. */
export interface Asked {
  /** Date and place of birth, and parents. */
  origin: boolean;
  gender: boolean;
  schooling: boolean;
  maritalStatus: boolean;
  course: boolean;
  mayNotStudy?: boolean;
  /** The marital statuses that mean a marriage. Undefined until the bank's list has been loaded. */
  married?: string[];
  /** The bank has no property regimes to choose from for this task. */
  noRegimes?: boolean;
}

/** Only the names in the bank's list say which of its codes mean a marriage. */
export const marriedIn = (statuses: Option[]) => statuses.filter(({ label }) => /^casad/i.test(label)).map(({ id }) => id);

export const genderOf = (id: string) => Number(id) || id;

export const personalDraft = (stored: BasicData) => ({
  nascimento: dayOf(stored.dataNascimento),
  mae: stored.nomeMae ?? '',
  pai: stored.nomePai ?? '',
  ufNascimento: stored.cidadeNascimento?.siglaUf ?? '',
  cidade: idOf(stored.cidadeNascimento?.cdMun),
  sexo: Number(stored.codigoSexo) === 0 ? '' : String(stored.codigoSexo ?? ''),
  escolaridade: idOf(stored.codigoEscolaridade),
  estadoCivil: idOf(stored.codigoEstadoCivil),
  regime: idOf(stored.codigoRegimeBem),
  // The bank also stores "N" for customers who were never asked, so treat it as no answer.
  uniaoEstavel: isYes(stored.indicadorUniaoEstavel) ? 'S' : '',
  curso: idOf(stored.codigoCurso),
  fimCurso: dayOf(stored.dataPrevisaoFimCurso),
});
export type PersonalDraft = ReturnType<typeof personalDraft>;

const isMarried = ({ estadoCivil }: PersonalDraft, { maritalStatus, married }: Asked) =>
  maritalStatus && married?.includes(estadoCivil) === true;
export const asksRegime = (draft: PersonalDraft, asked: Asked) => isMarried(draft, asked) && !asked.noRegimes;
export const asksUnion = ({ estadoCivil }: PersonalDraft, { maritalStatus, married }: Asked) =>
  maritalStatus && estadoCivil !== '' && married?.includes(estadoCivil) === false;

/** Returns a message about the first missing choice. */
export function personalDataError(draft: PersonalDraft, asked: Asked): string | undefined {
  const needsCourse = asked.course && !asked.mayNotStudy;
  if (asked.schooling && !draft.escolaridade) return 'Escolaridade não informada. Por favor, selecione sua escolaridade!';
  if (asked.maritalStatus && !(draft.estadoCivil && asked.married))
    return 'Estado civil não informado. Por favor, selecione seu estado civil!';
  if (needsCourse && !draft.curso) return 'Curso não informado. Por favor, selecione seu curso!';
  if (asksRegime(draft, asked) && !draft.regime) return 'Regime não informado. Por favor, selecione o regime de bens!';
  if (needsCourse && !draft.fimCurso) {
    return 'Data de previsão do curso não informado. Por favor, informe a data de previsão do curso!';
  }
  if (asksUnion(draft, asked) && !draft.uniaoEstavel) {
    return 'União Estável não informado. Por favor, informe se possui ou não uma união estável';
  }
}

/** Only the fields that the task asks for and that are visible. */
export const toBasicData = (draft: PersonalDraft, asked: Asked): BasicData => ({
  ...(asked.origin && {
    dataNascimento: withDots(draft.nascimento),
    nomeMae: draft.mae.trim(),
    nomePai: draft.pai.trim(),
    cidadeNascimento: { siglaUf: draft.ufNascimento, cdMun: Number(draft.cidade) },
  }),
  ...(asked.gender && { codigoSexo: genderOf(draft.sexo) }),
  ...(asked.schooling && { codigoEscolaridade: codeOf(draft.escolaridade) }),
  ...(asked.maritalStatus && {
    codigoEstadoCivil: codeOf(draft.estadoCivil),
    codigoRegimeBem: isMarried(draft, asked) ? Number(draft.regime) : 0,
    indicadorUniaoEstavel: flag(asksUnion(draft, asked) && isYes(draft.uniaoEstavel)),
  }),
  ...(asked.course && { codigoCurso: codeOf(draft.curso), dataPrevisaoFimCurso: withDots(draft.fimCurso) || undefined }),
});
