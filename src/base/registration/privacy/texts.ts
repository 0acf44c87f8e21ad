/** Types of requests about personal data. */
export const TipoAtendimento = { COMPLETO: 2, PORTABILIDADE: 3, EXCLUSAO: 5, CORRECAO_DADOS: 8 } as const;

/**
 * A line of explanation. `PrivacyRequestScreen` uses `id` as the React key, so it must be unique
 * within its list, and shows a check mark if there is no `icon`.
 */
interface Text {
  id: number;
  title: string;
  icon?: string;
}

/**
 * Here the ids carry meaning: they equal the codes that `oppose` takes as `codigoPedido`, so they
 * can't be renumbered freely.
 */
export const TEXTS_OPOSITION_REVIEW: Text[] = [
  { id: 0, title: 'Manifestar oposição à forma como tratamos seus dados;' },
  { id: 1, title: 'Pedir revisão de um tratamento automatizado.' },
];

/**
 * The values are those that `findTreatments` takes as `codigoFiltro`.
 */
export const FILTERS_OPOSITION_REVIEW = [
  { value: 1, label: 'Finalidade' },
  { value: 2, label: 'Base legal' },
  { value: 3, label: 'Compartilhamento' },
];

/** Added at the end of the bank's list. */
export const OTHER_OPOSITION_REVIEW = [{ numeroProtocolo: '0', descricaoTratamento: 'Se opor a outro tratamento' }];

/**
 * Shown before a deletion, to explain why the bank may have to keep data.
 */
export const TEXTS_PERSONAL_DATA: Text[] = [
  { id: 0, title: 'Seus dados pessoais são muito importantes no combate à fraude', icon: 'user-information' },
  { id: 1, title: 'Pode haver razões legais para mantermos seus dados pessoais no Kov', icon: 'user-check' },
];

export const TEXTS_DATA_REPORT: Text[] = [
  { id: 0, title: 'Os seus dados pessoais que temos aqui no Kov' },
  { id: 1, title: 'O objetivo de termos os seus dados pessoais' },
  { id: 2, title: 'E o porquê de trabalharmos com suas informações pessoais' },
];

export const TEXTS_PORTABILITY: Text[] = [
  { id: 0, title: 'Apresentamos para você os seus dados pessoais' },
  { id: 1, title: 'Você envia para a organização que desejar' },
];

/**
 * Taken out of the object to serve as computed keys below, which ties each entry to its code.
 */
const { COMPLETO, PORTABILIDADE, EXCLUSAO } = TipoAtendimento;

/** The explanation and the button for each type of request. */
export const requests = {
  [COMPLETO]: {
    name: 'Relatório de dados',
    title: 'O que o relatório mostra',
    texts: TEXTS_DATA_REPORT,
    button: 'Pedir relatório',
  },
  [PORTABILIDADE]: {
    name: 'Portabilidade de dados',
    title: 'Como funciona',
    texts: TEXTS_PORTABILITY,
    button: 'Pedir portabilidade',
  },
  [EXCLUSAO]: { name: 'Exclusão de dados', title: 'Antes de excluir', texts: TEXTS_PERSONAL_DATA, button: 'Pedir exclusão' },
};
/**
 * Comes to 2, 3 or 5. `CORRECAO_DADOS` has no entry above, so the compiler rejects it as a kind to
 * request, and a new entry widens the type by itself.
 */
export type RequestKind = keyof typeof requests;
