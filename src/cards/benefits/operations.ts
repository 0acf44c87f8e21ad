import { KovError } from '@/core/errors';
import { gateway } from '@/core/request';

export interface Benefit {
  /** Also the identifier of its coupon. */
  codigoBeneficio: number;
  nomeBeneficio: string;
  textoDescricaoBeneficio?: string;
  imagemBase64?: string;
}

export interface Promotion {
  codigoPromocao: number;
  titulo: string;
  descricao?: string;
  /** What the customer says or types to get it. */
  codigoCupom?: string;
  identificadorVideo?: string;
}

/** Amounts are in reais. */
export interface Waiver {
  valorParcelaAnuidade: number;
  /** What must be spent in one invoice to pay no annuity in it. */
  valorLimiteIsencao?: number;
  valorGasto?: number;
}

const mbp = gateway('mbp');

export const cardBenefitsRequest = mbp.post<
  { codigoModalidadeCartaoCredito: number; codigoSubModalidadeCartao?: number },
  Benefit[],
  Benefit[] | undefined
>('v1/cartao/beneficios', {
  read(benefits) {
    if (!Array.isArray(benefits)) throw new KovError('Erro ao trazer informações dos benefícios do cartão');
    return benefits;
  },
});

export const requestPromotions = mbp.post<{ listaModalidade: number[] }, Promotion[], { listaPromocao?: Promotion[] }>(
  'v1/promocoes',
  { empty: 'As promoções estão indisponíveis no momento.', read: ({ listaPromocao = [] }) => listaPromocao },
);

export const requestAnnuityZero = mbp.post<{ numeroContaCartao?: number }, Waiver>('v1/conta-cartao/anuidadezero', {
  empty: 'A anuidade está indisponível no momento.',
});
