import { type News, tell } from '@/journeys/asking/ask';
import type { PropertyDraft } from '../property/draft';
import { loadPropertyPayment } from '../property/payment';
import {
  accountInUse,
  type MissingPayment,
  maskCreditCard,
  type PaymentOptions,
  premiumSources,
  whatPays,
} from '../quote/payment/payment';
import { businessOperations, type CompanyCard, getCreditCardOptions } from './operations';

const BRANDS: Record<string, string | undefined> = { 3: 'AMEX', 4: 'VISA', 5: 'MASTERCARD', 6: 'ELO' };

/** The first digit of a card's number stands for the brand. */
export const getCardFlag = (number: string | number) => BRANDS[String(number)[0]] ?? 'Cartão';

export interface PayingCard extends CompanyCard {
  numeroContaCartao: number;
  textoNomeTipoCartao: string;
}

async function loadCards() {
  const [holder] = await getCreditCardOptions();
  return (holder?.listaPlastico ?? []).map((card) => {
    const item: PayingCard = {
      ...card,
      numeroContaCartao: holder.numeroContaCartao,
      textoNomeTipoCartao: getCardFlag(card.numeroPlastico),
    };
    return { label: `${item.textoNomeTipoCartao} ${maskCreditCard(card.numeroPlastico)}`, item };
  });
}

const MISSING: Partial<Record<MissingPayment, News>> = {
  plans: {
    icon: 'ui-clock',
    title: 'Só mais um instante',
    text: 'As opções de pagamento ainda estão chegando.',
  },
  source: {
    icon: 'credit-card',
    title: 'Nenhum cartão encontrado',
    text: 'A empresa não tem um cartão que possa pagar o seguro. Escolha outra forma de pagamento.',
  },
};

function tellMissing(missing: MissingPayment): boolean {
  const news = MISSING[missing];
  if (news) tell(news);
  return Boolean(news);
}

/**
 * The company can pay by debit, slip or card. The order doesn't say which account pays, so it can only be the one in use. The cards are
 * those of the first holder, and the newest one is preselected.
 */
export async function loadBusinessPayment(draft: PropertyDraft): Promise<PaymentOptions> {
  const options = await loadPropertyPayment(businessOperations, draft, {
    load: () => whatPays({ account: Promise.resolve(premiumSources(accountInUse())), card: loadCards() }),
  });
  const methods = options.methods.map((method) =>
    method.kind === 'card' ? { ...method, firstSource: method.sources.at(-1) } : method,
  );
  return { ...options, methods, tellMissing };
}
