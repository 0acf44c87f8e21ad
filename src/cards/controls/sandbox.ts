/*
 * Plays the bank's side of the card controls in the sandbox. `answers` replies to the direct
 * requests, and `journeys` describes the screens and orders of the two server journeys. Both
 * change the same customer's cards, so an effect of one way is visible through the other.
 * Releasing goes through one shared function, whichever way the customer takes.
 */
import { flag, isYes } from '@/core/text';
import {
  ANY,
  answer,
  type Bank,
  type Customer,
  checkArrived,
  described,
  type JourneyVisit,
  refuse,
  type SandboxJourney,
  setAutomaticDebit,
} from '@/sandbox';
import { cardOfAccount, DONE, plasticOf } from '../store/sandbox';
import {
  consultarBloqueioV1,
  releaseFirstTimeRequest,
  requestContactless,
  updateAccountDebitInformationRequestV2,
} from './operations';

/**
 * Serves both the request sent from the CVV page and the order from the journey's form. It returns
 * nothing on success and throws if the code is wrong.
 */
function release(
  { customer, bank }: { customer: Customer; bank: Bank },
  { numeroPlastico = '', cvv }: { numeroPlastico?: string | number; cvv?: string },
) {
  const plastic = plasticOf(customer, numeroPlastico);
  // Comes before the code is compared, so a problem with the card's arrival is found first.
  checkArrived(customer, plastic, bank.clock.now());
  // A missing code differs from the card's code too, so it is refused in the same way. The throw
  // leaves `awaitsRelease` untouched and the customer can try again.
  if (cvv !== plastic.code)
    throw refuse(422, 'Código de segurança incorreto', { providencia: 'Confira no cartão e digite de novo.' });
  plastic.awaitsRelease = false;
}

export const answers = [
  answer(releaseFirstTimeRequest, (visit) => {
    release(visit, visit.body);
    return DONE;
  }),
  answer(requestContactless, ({ customer, body }) => {
    // Turns the text flag back into a boolean, the reverse of what the contactless action does
    // when sending.
    plasticOf(customer, body.numeroPlastico).isContactless = isYes(body.indicadorSemContato);
    return DONE;
  }),
  answer(updateAccountDebitInformationRequestV2, ({ customer, bank, body }) => {
    const debits = { usesOverdraft: body.indicadorDebitoChequeEspecial, paysOverdue: body.indicadorDebitoFaturaVencido };
    const debit = { isDebitedAutomatically: body.indicadorDebitoFaturaContaCorrente, debits };
    // The account number arrives as a string here. The bank's clock is passed along instead of the
    // system time, so the sandbox decides what "now" is.
    setAutomaticDebit(cardOfAccount(customer, body.numeroContaCartao), debit, bank.clock.now());
    return DONE;
  }),
  answer(
    consultarBloqueioV1,
    ({ customer, body }) => ({ indicadorBloqueioProvisorio: flag(plasticOf(customer, body.numeroPlastico).isBlocked) }),
    { fields: { codigoProduto: 9, numeroPlastico: ANY, codigoCliente: ANY } },
  ),
];

/**
 * The field's name, `cvv`, must match what `release` reads from the params. Its maximum length
 * follows the card's own code, so a code of 4 digits allows 4.
 */
function releaseForm({ customer, params: { numeroPlastico, nomeModalidade } }: JourneyVisit) {
  const { ending, code } = plasticOf(customer, numeroPlastico);
  const items = [
    { type: 'password', name: 'cvv', label: 'Código de segurança', kind: 'numeric', maxLength: code.length, required: true },
  ];
  const screenParams = {
    hint: nomeModalidade,
    title: 'Seu cartão chegou?',
    description: `Digite o código de segurança que está no verso do cartão final <b>${ending}</b>.`,
  };
  // The order name has to exist under `orders` of the same journey. The card number travels with
  // it, because the form itself supplies only the code.
  const footerParams = {
    mainButton: { title: `Liberar cartão final ${ending}`, action: described.orderOf('release', { numeroPlastico }) },
  };
  return described.screen('FormVIZ', 'Liberação', { items }, { screenParams, footerParams });
}

/**
 * Asks for confirmation only; nothing is blocked until the main button sends the `block` order.
 */
function blockQuestion({ customer, params: { cartao } }: JourneyVisit) {
  const { ending } = plasticOf(customer, cartao?.numeroPlastico);
  const news = {
    icon: 'lock',
    title: 'Bloquear o cartão?',
    description: `Compras e pagamentos mensais, como seguros, com o cartão final <b>${ending}</b> serão recusados até você desbloqueá-lo.`,
  };
  // The question finds the card by its number, but the order carries the account number, which is
  // what `block` looks up.
  const footerParams = {
    mainButton: {
      title: `Bloquear cartão final ${ending}`,
      action: described.orderOf('block', { numeroContaCartao: cartao.numeroContaCartao }),
    },
    secondaryButton: { title: 'Agora não', action: described.LEAVE },
  };
  return described.screen('IntroVIZ', 'Bloqueio', news, { footerParams });
}

/**
 * The service names must equal those that `blockCard` and `releaseCard` open. `start` builds the
 * first screen and `orders` holds what its buttons can send.
 */
export const journeys: SandboxJourney[] = [
  {
    partnerName: 'cartoes',
    serviceName: 'blq-dblq-crt',
    start: blockQuestion,
    orders: {
      block({ customer, params }) {
        cardOfAccount(customer, params.numeroContaCartao).isBlocked = true;
        return described.done('Cartão bloqueado temporariamente', {
          description: 'O desbloqueio está disponível no mesmo menu.',
        });
      },
    },
  },
  {
    partnerName: 'cartoes',
    serviceName: 'lib-crt-novo',
    start: releaseForm,
    orders: {
      release(visit) {
        // This calls the shared function above, not the method itself: a method's shorthand name
        // is not in scope inside its body. Here the data comes from the params rather than a
        // request body.
        release(visit, visit.params);
        return described.done('Cartão liberado', { description: 'Você já pode pagar com ele.' });
      },
    },
  },
];
