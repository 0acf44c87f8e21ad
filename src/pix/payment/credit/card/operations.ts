import { KovError } from '@/core/errors';
import { failsWith, gateway } from '@/core/request';

const vip = gateway('vip');

const CARD_PAYMENT_ERRORS = {
  ERROR_CARDS: 'Erro ao carregar cartões',
  ERROR_CET: 'Erro ao calcular o custo efetivo total - CET.',
};

/** "S" if the customer may pay Pix by credit card. */
export const consultCardPixAuthorization = vip.get<void, { indicadorAutorizadoPagamentoInstantaneo?: 'S' | 'N' }>(
  'v1/cartao/autorizacao/pix',
);

export interface PixCard {
  identificadorCartao: string;
  /** "Kovara Ouro" */
  textoPlastico: string;
  /** "Final 4821" */
  textoFinalPlastico: string;
  /** "3,99% a.m." */
  textoPercentualTaxaJuroMensal: string;
}
type PixCards = { listaCartao?: PixCard[] };
export const listPixCards = vip.get<void, PixCards>('v1/cartao/pix/cartoes', {
  ...failsWith(CARD_PAYMENT_ERRORS.ERROR_CARDS),
  // The payment names the card by its identifier.
  read: ({ listaCartao }) => ({ listaCartao: listaCartao?.filter(({ identificadorCartao }) => identificadorCartao) }),
});

/** What the payment costs on the card. */
interface CardCost {
  valorFinanciado: number;
  valorImposto: number;
  valorJuros: number;
  /** "61,20% a.a." */
  textoCustoEfetivoTotal: string;
}
export const calculateCardCost = vip.post<{ identificadorCartao: string; valor: number }, CardCost>(
  'v1/cartao/pix/custoEfetivoTotal',
  {
    ...failsWith(CARD_PAYMENT_ERRORS.ERROR_CET),
    // Customers must know the total before they sign.
    check({ valorFinanciado }: Partial<CardCost>) {
      if (!valorFinanciado) throw new KovError(CARD_PAYMENT_ERRORS.ERROR_CET);
    },
  },
);
