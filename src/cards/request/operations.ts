import { KovError } from '@/core/errors';
import { type Effect, gateway } from '@/core/request';
import { isNo } from '@/core/text';

/** A card that the customer can request. Amounts are in reais. */
export interface Offer {
  codigoModalidade: number;
  codigoSubmodalidade: number;
  nomeModalidade: string;
  siglaMarca: number;
  textoDescricao: string;
  valorLimite?: number;
  /** The benefit included unless the customer chooses another one. 0 means none. */
  codigoBeneficio?: number;
  ordemBeneficios?: number;
  indicadorPermissaoOfertaBeneficio?: boolean;
  indicadorPermissaoOfertaCartaoDigital?: boolean;
  /** A debit card for the social savings account. A single screen is enough to request it. */
  indicadorPoupancaSocial?: boolean;
  dadosAnuidade: { valorParcelaTitulo?: number };
  regraIsencao?: { indicadorParticipacaoDescontoAnuidade: string; valorLimiteIsencao: number };
}

export interface OfferedAddress {
  numeroSequencialEndereco: number;
  codigoTipoEndereco?: number;
  logradouro?: string;
  complemento?: string;
  bairro?: string;
  municipio?: string;
  uf?: string;
}

export interface Offers {
  /** The bank's recommendation comes first. */
  listaOferta?: Offer[];
  diasVencimento?: number[];
  /** Undefined if the bank itself knows where to send the card. */
  enderecos?: OfferedAddress[];
}

export interface BenefitChoice {
  codigoBeneficio: number;
  tituloBeneficio: string;
  textoBeneficio: string;
}

export interface CardType {
  /** One of `CardForm`. */
  codigoTipoCartao: string;
  titulo: string;
  descricao: string;
}

export interface Hiring {
  codigoModalidade: number;
  codigoSubModalidade: number;
  cardType: string;
  /** Encrypted by the phone's security module. */
  senha: string;
}

interface CreditHiring extends Hiring {
  diaVencimento: number;
  codigoBeneficio: number;
  nomePersonalizado?: string;
  /** Undefined for cards that are only digital. */
  numeroSequencialEndereco?: number;
  indicadorFaturaPorEmail: string;
}

export type Hired = Effect & { numeroContaCartao?: number };

const CARD_ONBOARDING_URLS = {
  OFFERS: 'v1/contratacao-cartao/ofertas',
  BENEFITS: 'v1/contratacao-cartao/beneficios',
  PERSONALIZED_NAME: 'v1/contratacao-cartao/nome-personalizado',
  CARD_DEBT_EKOV: 'v1/contratacao-cartao/divida',
  CARD_TYPE_SCREEN: 'v1/contratacao-cartao/tipos',
  VALIDATE_DIGITAL_CARD: 'v1/contratacao-cartao/validar-digital',
  HIRE_CREDIT_CARD: 'v1/contratacao-cartao/contratar',
  HIRE_SOCIAL_SAVINGS_CARD: 'v1/contratacao-cartao/poupanca-social',
};

const mbp = gateway('mbp');
const empty = 'O pedido de cartão está indisponível no momento.';

export const checkCustomerBlock = mbp.get<void, { indicadorBloqueio: string; textoMotivo?: string }>(
  'v1/cliente/bloqueio/verificar',
);
export const fetchCardDebt = mbp.get<void, { valorDivida: number }>(CARD_ONBOARDING_URLS.CARD_DEBT_EKOV);
export const fetchOffers = mbp.get<void, Offers>(CARD_ONBOARDING_URLS.OFFERS, { empty });

export const fetchModalityBenefits = mbp.get<
  Pick<Offer, 'codigoModalidade' | 'codigoSubmodalidade' | 'ordemBeneficios'>,
  BenefitChoice[],
  { listaBeneficio?: BenefitChoice[] }
>(CARD_ONBOARDING_URLS.BENEFITS, { read: ({ listaBeneficio = [] }) => listaBeneficio });

/** The ways of writing the customer's name that fit on a card. */
export const fetchPersonalizedName = mbp.get<void, string[], { listaNome?: string[] }>(CARD_ONBOARDING_URLS.PERSONALIZED_NAME, {
  read: ({ listaNome = [] }) => listaNome,
});

export const fetchCardTypeScreen = mbp.get<{ codigoModalidade: number }, CardType[], { listaTipo?: CardType[] }>(
  CARD_ONBOARDING_URLS.CARD_TYPE_SCREEN,
  { read: ({ listaTipo = [] }) => listaTipo },
);

/** Fails if the customer can't have this card in digital form, whether the bank refuses the request or answers it with "N". */
export const validateDigitalCard = mbp.post<
  Pick<Hiring, 'codigoModalidade' | 'codigoSubModalidade'>,
  { indicadorCartaoDigital: string }
>(CARD_ONBOARDING_URLS.VALIDATE_DIGITAL_CARD, {
  check({ indicadorCartaoDigital }) {
    if (isNo(indicadorCartaoDigital)) throw new KovError('Este cartão não pode ser só digital. Você pode pedir o físico.');
  },
});

export const hireCreditCard = mbp.post<CreditHiring, Hired>(CARD_ONBOARDING_URLS.HIRE_CREDIT_CARD, { mayBeEmpty: true });
export const hireSocialSavingsCard = mbp.post<Hiring, Hired>(CARD_ONBOARDING_URLS.HIRE_SOCIAL_SAVINGS_CARD, { mayBeEmpty: true });
