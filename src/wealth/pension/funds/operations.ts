/*
 * Declares the requests for the fund catalogue and for the documents of funds, plans and
 * proposals. Each read function unwraps the server's envelope, so callers get a plain list or
 * link.
 */
import { checkCount, pension } from '../shared/answers';

export interface CatalogueFund {
  /** Without it, the fund's regulations can't be found. */
  id?: number;
  textoNome: string;
  /** The description, which can consist of several parts. */
  listaDescricao?: { textoDescricao: string }[];
}

/**
 * An answer without the list reads as an empty one, which the screen shows as no funds available.
 */
export const getListFunds = pension.get('v1/fundos', {
  read: (answer: { listaFundo?: CatalogueFund[] }) => answer.listaFundo ?? [],
});

/**
 * Read whole, without unwrapping, because the caller needs the status to know whether to ask
 * again.
 */
export const getFundRegulation = pension.get<{ id: number }, { data?: { status: string; url?: string } }>(
  'v1/fundos/{id}/regulamento',
);

export const downloadPdfRequest = pension.get<
  { numero: number },
  string | undefined,
  { respostaProposta?: { textoUniversalResourceLocator?: string } }
>('v1/propostas/{numero}/pdf', { check: checkCount, read: (answer) => answer.respostaProposta?.textoUniversalResourceLocator });

export interface LinkPiece {
  textoUniversalResourceLocator: string;
}

export const getPlanRegulation = pension.get<{ matricula: string }, LinkPiece[], { listaLink?: LinkPiece[] }>(
  'v1/matriculas/{matricula}/regulamento',
  {
    read: (answer) => answer.listaLink ?? [],
  },
);
