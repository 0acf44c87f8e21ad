import { opening } from '../../core/operations';

/** `codigoEstadoRastreamento` */
export const TRACKING_STATE = { FILLING: 1, IN_ANALYSIS: 2, SIGNING: 3, OPENED: 4 };

/** Where the opening of a company's account stands. */
export interface OpeningState {
  /** "N": the company has no request, and the other fields are absent. */
  indicadorExistenciaSolicitacao?: 'S' | 'N';
  /** "S": the phone of who opens the account is released. */
  indicadorDispositivoLiberado?: 'S' | 'N';
  /** Counted from 1. */
  codigoEstadoRastreamento: number;
  numeroProtocoloSolicitacaoConta: string;
  codigoClientePessoaFisica: string;
  codigoClientePessoaJuridica: string;
  nomeClientePessoaFisica: string;
  codigoDependenciaConta: string;
  numeroConta: string;
}

export const findOpeningState = opening.post<
  { numeroCadastroNacPessoasJuridicasCadastroSecretariaReceitaFederal: string | number },
  OpeningState
>('v3/solicitacao/verificar', { empty: 'Não foi possível consultar o pedido. Tente novamente.' });
export const receiveCompanyKey = opening.post<
  { numeroProtocolo?: string | number; mciPF?: string | number; mciPJ?: string | number },
  string,
  { chavePJ: string }
>('v1/chave-pj/receber', { read: ({ chavePJ }) => chavePJ });

export interface TimelineItem {
  text: string;
  subtext?: string;
  isSelected: boolean;
}
interface TimelineRow {
  texto: string;
  subtexto?: string;
  margem?: number;
  selecionado: boolean;
}
export const findTimeline = opening.post<{ indexSelecionado: number }, TimelineItem[], { items?: TimelineRow[] }>(
  'v1/rastreamento/itens',
  {
    read: ({ items = [] }) =>
      items.map(({ texto, subtexto, selecionado }) => ({ text: texto, subtext: subtexto, isSelected: selecionado })),
  },
);
