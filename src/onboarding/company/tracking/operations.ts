import { needed } from '@/core/request';
import { opening } from '../../core/operations';

/** `codigoEstadoRastreamento` */
export const TRACKING_STATE = { FILLING: 1, IN_ANALYSIS: 2, SIGNING: 3, OPENED: 4 };

/** The progress of opening a company's account. */
export interface OpeningState {
  /** "N" if the company has no request. The other fields are then missing. */
  indicadorExistenciaSolicitacao: 'S' | 'N';
  /** "S" if the customer's phone is authorised. */
  indicadorDispositivoLiberado?: 'S' | 'N';
  /** Starts at 1. */
  codigoEstadoRastreamento: number;
  /** This and the rest are only told to the applicant. */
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
  { numeroProtocolo?: string | number; mciPF?: string | number; mciPJ?: string | number },
  string,
  { chavePJ?: string }
>('v1/chave-pj/receber', {
  // Without the key, nobody can log in to the account.
  read: ({ chavePJ }) => needed(chavePJ, 'A chave da empresa ainda não está disponível. Tente de novo mais tarde.'),
});

export interface TimelineItem {
  text: string;
  subtext: string;
  isSelected: boolean;
}
interface TimelineRow {
  texto: string;
  subtexto: string;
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
