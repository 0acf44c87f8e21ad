export interface Tag {
  codigoTipoMotivoSelecao: number;
  textoTipoMotivoSelecao: string;
}

/** What the bank asks after an attendance: each number of stars has reasons to choose from. */
export interface Survey {
  pesquisaAvaliacaoAtendimento: {
    relacaoEstrelaTag: { numeroItemEscalaPesquisaLista?: number; codigoTipoMotivoSelecaoLista: number }[];
    arrayNumTxtTags: Tag[];
  };
}

export function showTags({ pesquisaAvaliacaoAtendimento: survey }: Survey, stars: number): Tag[] {
  const ofStars = survey.relacaoEstrelaTag.filter(({ numeroItemEscalaPesquisaLista: item }) => item && Number(item) === stars);
  return ofStars.flatMap(({ codigoTipoMotivoSelecaoLista: code }) =>
    survey.arrayNumTxtTags.filter((tag) => tag.codigoTipoMotivoSelecao === code),
  );
}

const withoutTags: Survey = { pesquisaAvaliacaoAtendimento: { relacaoEstrelaTag: [], arrayNumTxtTags: [] } };

/** A survey that can't be read still lets the customer choose stars. */
export function readSurvey(text = ''): Survey {
  try {
    const { pesquisaAvaliacaoAtendimento } = JSON.parse(text);
    return { pesquisaAvaliacaoAtendimento: { ...withoutTags.pesquisaAvaliacaoAtendimento, ...pesquisaAvaliacaoAtendimento } };
  } catch {
    return withoutTags;
  }
}
