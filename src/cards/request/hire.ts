/*
 * Signs and sends the request for a new card, either from the full flow or for a social savings
 * card. Both ways go through `signHiring`, which asks for the password, encrypts it, adds the
 * offer's modality and deals with refusals. Each caller adds its own fields and, once the card is
 * hired, announces the result with `tellOrdered`.
 */
import { isWrongPassword, KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { flag } from '@/core/text';
import { foldText } from '@/design-system/search/matchesText';
import { describeDelivery } from '@/journeys/address/delivery';
import { sign } from '@/journeys/order/sign';
import { fact } from '@/journeys/pages/Details';
import { convertToVskEncryptedPassword6 } from '../credential';
import { seenInCards } from '../delivery/lostOrders';
import { tellOrdered } from '../delivery/tellOrdered';
import { type Page, sendEventHireError } from './events';
import { type CardRequest, isSent } from './flow';
import { type Hired, type Hiring, hireCreditCard, hireSocialSavingsCard, type Offer } from './operations';

/**
 * Never returns, so the promise it is attached to keeps its type. The bank's subject survives the
 * new wording.
 */
function rethrowInOurWords(error: KovError): never {
  throw isWrongPassword(error) ? new KovError('Verifique se sua senha está correta', { subject: error.subject }) : error;
}

/** Asks again after a wrong password. Any other refusal replaces the page, so that the customer can't return to it. */
async function signHiring(
  page: Page,
  offer: Offer,
  navigation: Navigation,
  send: (hiring: Omit<Hiring, 'cardType'>) => Promise<Hired>,
) {
  const modality = { codigoModalidade: offer.codigoModalidade, codigoSubModalidade: offer.codigoSubmodalidade };
  // If the response is lost, the order is looked for by the card's name, as there is no account
  // number yet. Both names are folded, so that differences in spelling such as case don't hide it.
  const done = await sign({
    title: `Pedir ${offer.nomeModalidade}`,
    length: 6,
    confirm: 'CONFIRMAR',
    ...seenInCards(navigation, ({ name }) => foldText(name) === foldText(offer.nomeModalidade)),
    // The plain password goes no further than this step. The `catch` belongs to `send`, so a
    // failure to encrypt isn't reworded.
    send: async (password) =>
      send({ ...modality, senha: await convertToVskEncryptedPassword6(password) }).catch(rethrowInOurWords),
    tell(error) {
      // Tracked under the page that asked, before the error screen takes its place.
      sendEventHireError(page);
      navigation.replace('CardOnboardingErrorHandler', { error });
    },
  });
  // Undefined if the hiring wasn't completed; callers then stop without a message.
  return done?.answer;
}

const ON_ITS_WAY = { title: 'Cartão pedido', text: 'Quando ele chegar, libere-o aqui no aplicativo.' };
const READY = { title: 'Seu cartão digital está pronto', text: 'Os dados para comprar estão em Cartões.' };

export async function hireRequested(request: CardRequest, navigation: Navigation) {
  const { offer, cardType, dueDay = 0 } = request;
  // The draft has a preselected address even if the customer then chose a digital card, so it must
  // be dropped here, both from the order and from the details.
  const address = isSent(request) ? request.address : undefined;
  // `hiring` brings the modality and the encrypted password; the rest comes from the draft.
  // `newBenefit` is 0 if the offer has no benefit and none was chosen.
  const hired = await signHiring('confirmationMenu', offer, navigation, (hiring) =>
    hireCreditCard({
      ...hiring,
      cardType,
      diaVencimento: dueDay,
      codigoBeneficio: request.newBenefit,
      nomePersonalizado: request.name,
      numeroSequencialEndereco: address?.codigoSequencialEndereco,
      indicadorFaturaPorEmail: flag(request.isInvoiceByEmail),
    }),
  );
  // The customer gave up or is already on the error screen.
  if (!hired) return;
  tellOrdered(navigation, {
    ...(isSent(request) ? ON_ITS_WAY : READY),
    cardAccountNumber: hired.numeroContaCartao,
    isSent: isSent(request),
    details: [
      ...fact('Cartão', offer.nomeModalidade),
      ...fact('Vencimento', `Dia ${dueDay}`),
      ...fact('Entrega', address && describeDelivery(address)),
    ],
  });
}

/**
 * The offer and card type come from the route instead of a draft, and there is no due day, name or
 * address to send.
 */
export async function handleHiring({ offer, cardType }: { offer: Offer; cardType: string }, navigation: Navigation) {
  const hired = await signHiring('socialSavings', offer, navigation, (hiring) => hireSocialSavingsCard({ ...hiring, cardType }));
  if (hired) tellOrdered(navigation, { ...ON_ITS_WAY, cardAccountNumber: hired.numeroContaCartao });
}
