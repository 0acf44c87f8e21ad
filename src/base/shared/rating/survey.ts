export interface Tag {
  codigoTipoMotivoSelecao: number;
  textoTipoMotivoSelecao: string;
}

/** A survey with a list of reasons for each number of stars. */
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

/** If the survey can't be read, the customer can still choose stars. */
export function readSurvey(text = ''): Survey {
  try {
    const { relacaoEstrelaTag, arrayNumTxtTags } = JSON.parse(text).pesquisaAvaliacaoAtendimento;
    return {
      pesquisaAvaliacaoAtendimento: { relacaoEstrelaTag: relacaoEstrelaTag ?? [], arrayNumTxtTags: arrayNumTxtTags ?? [] },
    };
  } catch {
    return withoutTags;
  }
}
