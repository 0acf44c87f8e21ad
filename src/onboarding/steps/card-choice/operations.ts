import { opening } from '../../core/operations';

export interface Interest {
  codigoInteresse: number;
  nomeInteresse: string;
}

/** Numbers, or texts that contain one. */
export interface Annuity {
  quantidadeParcelaTitulo: number | string;
  valorParcelaTitulo?: number | string;
}

export interface CardDesign {
  /** Only identifies the design among those of the same card. */
  codigoPeso: number;
  urlImagem: string;
}

export interface Modality {
  codigoModalidade: number;
  nomeModalidade: string;
  textoModalidade: string;
  indicadorSemAnuidade: string;
  indicadorUniversitario: string;
  listaBeneficio?: string[];
  listaImagem?: CardDesign[];
  /** Properties that have to be recorded on the request for this card. */
  listaCaracteristica?: { codigoCaracteristica: number }[];
}

export const listInterests = opening.post<{ codigoCliente?: number }, Interest[], { listaInteresse?: Interest[] }>(
  'v1/cartao/interesses',
  { read: ({ listaInteresse = [] }) => listaInteresse },
);

export const listModalities = opening.post<
  { codigoCliente?: number; codigoInteresse: number },
  { listaOfertaModalidade?: Modality[] }
>('v1/cartao/modalidades');

export const findAnnuity = opening.post<{ codigoCliente?: number; codigoModalidade: number }, Annuity>('v1/cartao/anuidade');

/** Replaces an earlier choice, including whether the customer wanted only the digital card. */
export const chooseCard = opening.post<{
  numeroProtocoloSolicitacaoConta?: number;
  codigoModalidade: number;
  diaVencimentoFatura?: number;
}>('v1/cartao/escolher', { changes: 'draft' });

export const queryCardLimit = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; codigoCliente?: number },
  { indicadorProcessamentoLimiteUnico?: string; valorLimiteMaximo: number }
>('v1/cartao/limite/consultar');

export const updateCardLimit = opening.post<{ valorLimiteSolicitado?: number; codigoCliente?: number }>(
  'v1/cartao/limite/alterar',
  { changes: 'draft' },
);
