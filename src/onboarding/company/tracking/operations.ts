import { gateway } from '@/core/request';

const opening = gateway('abertura-conta');

/** Where the opening of a company's account stands. */
export interface OpeningState {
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
>('v3/solicitacao/verificar');
export const receiveCompanyKey = opening.post<
  { numeroProtocolo: string; mciPF: string; mciPJ: string },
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
