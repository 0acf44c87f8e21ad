import { checked, checkedByCount, type Judged, pension } from '../shared/answers';

export interface CatalogueFund {
  /** Without it, the fund's regulations can't be found. */
  id?: number;
  textoNome: string;
  /** The description. It can consist of several parts, and is missing if there is none. */
  listaDescricao?: { textoDescricao: string }[];
}

export const getListFunds = pension.get('v1/fundos', {
  read: (answer: Judged & { listaFundo?: CatalogueFund[] }) => checked(answer).listaFundo ?? [],
});

export const getFundRegulation = pension.get<{ id: number }, { data?: { status: string; url?: string } }>(
  'v1/fundos/{id}/regulamento',
);

export const downloadPdfRequest = pension.get<
  { numero: number },
  string | undefined,
  Judged & { respostaProposta?: { textoUniversalResourceLocator?: string } }
>('v1/propostas/{numero}/pdf', { read: (answer) => checkedByCount(answer).respostaProposta?.textoUniversalResourceLocator });

export interface LinkPiece {
  textoUniversalResourceLocator: string;
}

export const getPlanRegulation = pension.get<{ matricula: string }, LinkPiece[], Judged & { listaLink?: LinkPiece[] }>(
  'v1/matriculas/{matricula}/regulamento',
  {
    read: (answer) => checked(answer).listaLink ?? [],
  },
);
