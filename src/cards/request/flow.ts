import { type Delivery, mainDelivery } from '@/journeys/address/delivery';
import { EVERY_MONTH } from '@/journeys/day/DayPicker';
import { defineFlow } from '@/journeys/flow/flow';
import type { StepScreen } from '@/journeys/flow/steps';
import { CardForm } from '../codes';
import { offeredDeliveries } from './offer';
import type { BenefitChoice, Offer, Offers } from './operations';

export interface CardRequest {
  offer: Offer;
  datesList: number[];
  /** Undefined if the bank chooses the address. */
  deliveries?: Delivery[];
  /** Set once the customer has seen them. */
  benefits?: BenefitChoice[];
  newBenefit: number;
  dueDay?: number;
  isInvoiceByEmail: boolean;
  /** One of `CardForm`. */
  cardType: string;
  name?: string;
  address?: Delivery;
}

type Permissions = Pick<Offer, 'indicadorPermissaoOfertaBeneficio' | 'indicadorPermissaoOfertaCartaoDigital'>;

const pages: { name: StepScreen; title: string; needs?: keyof Permissions }[] = [
  { name: 'CardOnboardingBenefits', title: 'Benefícios', needs: 'indicadorPermissaoOfertaBeneficio' },
  { name: 'CardOnboardingInvoice', title: 'Fatura' },
  { name: 'CardOnboardingCardType', title: 'Cartão', needs: 'indicadorPermissaoOfertaCartaoDigital' },
  { name: 'CardOnboardingConfirmation', title: 'Confirmação dos Dados' },
];

const pagesFor = (offer: Permissions) => pages.filter(({ needs }) => !needs || offer[needs]);

/** Customers see the choice of the card as the first step, though the flow only begins after it. */
export const mountSteps = (offer: Permissions) => ['Escolha do cartão', ...pagesFor(offer).map(({ title }) => title)];
export const stepNumberOf = (offer: Permissions, screen: string) => pagesFor(offer).findIndex(({ name }) => name === screen) + 2;

export const requestFlow = defineFlow<CardRequest>({
  steps: pages.map((page) => ({ name: page.name, applies: ({ offer }) => pagesFor(offer).includes(page) })),
});

/** If the bank doesn't say which due days it accepts, customers can choose any. */
export function requestFor(offer: Offer, { diasVencimento = EVERY_MONTH, enderecos }: Offers): CardRequest {
  const deliveries = enderecos && offeredDeliveries(enderecos);
  return {
    offer,
    datesList: diasVencimento,
    deliveries,
    address: deliveries && mainDelivery(deliveries),
    newBenefit: offer.codigoBeneficio ?? 0,
    isInvoiceByEmail: false,
    cardType: CardForm.PLASTIC,
  };
}

export const isSent = ({ cardType }: Pick<CardRequest, 'cardType'>) => cardType !== CardForm.DIGITAL;

/** Depends on the benefit in the offer, not on the one chosen later. */
export const hasSelectedBenefit = ({ offer }: CardRequest) => Boolean(offer.codigoBeneficio);
