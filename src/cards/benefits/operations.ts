import { gateway } from '@/core/request';

export interface Benefit {
  /** Also identifies the benefit's coupon. */
  codigoBeneficio: number;
  nomeBeneficio: string;
  textoDescricaoBeneficio: string;
  imagemBase64?: string;
}

export interface Promotion {
  codigoPromocao: number;
  titulo: string;
  descricao: string;
  /** The code that the customer mentions or types to use the benefit. */
  codigoCupom?: string;
  identificadorVideo?: string;
}

/** Amounts are in reais. */
export interface Waiver {
  valorParcelaAnuidade: number;
  /** Spend this much on one invoice, and its annuity instalment is waived. */
  valorLimiteIsencao: number;
  valorGasto: number;
}

const mbp = gateway('mbp');

export const cardBenefitsRequest = mbp.post<
  { codigoModalidadeCartaoCredito: number; codigoSubModalidadeCartao?: number },
  Benefit[]
>('v1/cartao/beneficios', { empty: 'Erro ao trazer informações dos benefícios do cartão' });

export const requestPromotions = mbp.post<{ listaModalidade: number[] }, Promotion[], { promocoes?: Promotion[] }>(
  'v1/promocoes',
  { read: ({ promocoes = [] }) => promocoes },
);

export const requestAnnuityZero = mbp.post<{ numeroContaCartao?: number }, Waiver>('v1/conta-cartao/anuidadezero', {
  empty: 'A anuidade está indisponível no momento.',
});
