import type { ParamsOf } from '@/core/navigation';
import { type Effect, gateway, telling } from '@/core/request';

const crt = gateway('crt');

/** The settings of all cards that share the company's invoice. */
export interface InvoiceSettings {
  diaVencimentoFatura: number;
  /** Absent if the card can't be insured, or not yet. */
  indicadorContratacaoSeguroCartao?: boolean;
  indicadorDebitoFaturaContaCorrente: boolean;
  indicadorDebitoChequeEspecial: boolean;
  indicadorDebitoFaturaVencido: boolean;
}

export interface CardConfiguration extends InvoiceSettings {
  numeroContaCartao: number;
  nomeModalidade: string;
  codigoModalidadeCartao: number;
  quatroUltimosDigitosCartao: string;
  nomePersonalizadoPortador: string;
  siglaMarca: number;
  /** "1.234,56" */
  valorLimiteContaCartao: string;
  /** What the card's insurance costs every month, in reais. */
  valorMensalSeguroCartao?: number;
  /** The card can buy on credit. */
  switchAtivado: boolean;
  /** The card has an invoice of its own. */
  indicadorUnidadeFaturaIndividual: boolean;
  /** The customer types the limit instead of choosing a suggestion. */
  showInputValue?: boolean;
  /** The position of the chosen suggestion, or of the option for typing a limit. */
  itemSelected?: number;
}

/** Identifies a company's request for limits. */
export interface LimitRequestKey {
  numeroSolicitacaoLimiteEmpresarial: number;
}

/** By this the app finds a request that waits for a signature. */
export const aboutLimits = ({ numeroSolicitacaoLimiteEmpresarial }: LimitRequestKey) =>
  `card limits ${numeroSolicitacaoLimiteEmpresarial}`;

export interface Holder {
  codigoClientePortadorCartao: number;
  nomePersonalizadoPortador: string;
}

interface HolderCards {
  valorLimiteMaximo: number;
  listaCartoes: CardConfiguration[];
}

export const CompanyCardLimitService = {
  /** The request that the company is preparing. Without a highest limit, the bank grants nothing more at the moment. */
  listCardHolders: crt.get<void, LimitRequestKey & { valorLimiteMaximo?: number; listaPortadores?: Holder[] }>(
    'v1/limite-empresarial',
    telling('numeroSolicitacaoLimiteEmpresarial', 'O limite empresarial está indisponível no momento.'),
  ),
  showCardHolders: crt.get<
    LimitRequestKey & Pick<Holder, 'codigoClientePortadorCartao'>,
    HolderCards,
    { apresentacaoCartoesPortadores: Omit<HolderCards, 'listaCartoes'> & { listaCartoes?: CardConfiguration[] } }
  >('v1/limite-empresarial/cartoes', {
    empty: 'Os cartões do portador estão indisponíveis no momento.',
    read: ({ apresentacaoCartoesPortadores: { listaCartoes = [], ...held } }) => ({ ...held, listaCartoes }),
  }),
  changeAccountCardAsync: crt.post<CardConfiguration & LimitRequestKey & { valorLimitePortador: number }, Effect>(
    'v1/limite-empresarial/cartoes/alterar',
    { changes: true, mayBeEmpty: true },
  ),
  requestCardConfirm: crt.post<LimitRequestKey, Pick<ParamsOf<'ConfirmCardPJ'>, 'confirmar'>>('v1/limite-empresarial/confirmar'),
};
