// Sample campaigns of the engagement service. Those that cover part of a screen only appear after a while, or on the screen with
// the bank's phone numbers, so that they don't get in the way.
import { type Customer, type Heard, invoicesOf, isCampaigning, listen } from '@/sandbox';
import { type Field, HANDLED, type Interaction, type MonitoredElement, SENT } from './session/catalogue';

/**
 * The ID becomes the name of the reported field. Without a selector, the element matches every
 * value of its event.
 */
const element = (ElmEventName: string, ElmID: string, ElmSelector = ''): MonitoredElement => ({
  ElmEventName,
  ElmSelector,
  ElmID,
  ElmDataType: 'value',
});
/**
 * The listener for the monitoring reads `tela` by name to follow the customer's screen, so
 * renaming it here would stop the invitations and the offers on the home.
 */
const elms = [element('screen', 'tela'), element('screenTitle', 'titulo'), element('click', 'toque', 'Pix')];

const infoCard: Interaction = {
  interactionType: 'card',
  contentChannel: 'mobile',
  contentStatusID: 'chat-no-aplicativo',
  payload: {
    contentStatusID: 'chat-no-aplicativo',
    icon: 'ui-chat',
    title: 'Dúvidas sobre a fatura?',
    description: 'Nossa equipe explica as formas de pagar, sem você sair do aplicativo.',
    buttonA: { label: 'Tirar dúvida', action: "{'type':'chat'}" },
  },
};

/**
 * A constant of its own because the listener below compares with this very object to apply the
 * extra condition for Pix.
 */
const pixCampaign: Interaction = {
  interactionType: 'push',
  contentStatusID: 'cobre-com-pix',
  exibitionTime: 20,
  action: { opr: 'Pixrecebercompix' },
  payload: {
    icon: 'ui-notification',
    title: 'Vai dividir a conta?',
    description: 'Crie um QR Code e receba a parte de cada um <b>na hora</b>.',
    buttonA: { visible: true, label: 'Criar QR Code', action: { opr: 'Pixrecebercompix' } },
  },
};

/** Keyed by the time that the customer has spent on the home. */
const forWhoLingers: [time: string, Interaction][] = [
  [
    '00:45',
    {
      interactionType: 'toast',
      contentStatusID: 'dica-de-seguranca',
      exibitionTime: 8,
      payload: { icon: 'lightbulb', description: 'O Kov <b>nunca</b> pede sua senha por telefone ou mensagem.' },
    },
  ],
  ['01:15', pixCampaign],
];

const BEFORE_INVITING = 2000;

/**
 * Looks at the first account only. A customer without accounts gets no offer.
 */
const mayOfferPix = ({ accounts: [account], hasObjectedToOffers }: Customer) =>
  account?.currency === 'BRL' && !hasObjectedToOffers;

const hasOverdueInvoice = ({ customer: { cards }, bank }: Heard<unknown>) =>
  cards.some((card) => invoicesOf(card, bank.clock.now()).some(({ state }) => state === 'VENCIDA'));

/**
 * The set is changed in place, so this relies on `records` returning the same one for the customer
 * each time.
 */
const answeredBy = (customer: Customer) => customer.records('answered contents', () => new Set<unknown>());
const visitOf = (customer: Customer) => customer.records('engagement visit', () => ({ screen: '', isInvited: false }));

/**
 * Content is sent again on each occasion until the customer has answered it.
 */
function offer({ customer, reply }: Heard<unknown>, content: Interaction) {
  if (isCampaigning() && !answeredBy(customer).has(content.contentStatusID)) reply(HANDLED.interaction, content);
}

/**
 * Runs after a delay, so it checks again whether the customer is still on the screen. Marking the
 * visit first means that a second timer from the same screen sends nothing.
 */
function invite({ bank, customer, reply }: Heard<unknown>) {
  const visit = visitOf(customer);
  if (!isCampaigning() || visit.screen !== 'Phones' || visit.isInvited) return;
  visit.isInvited = true;
  reply(HANDLED.chatInvite, { inviteID: `convite-${bank.clock.now().getTime()}`, exibitionTime: 60 });
}

export const listeners = [
  listen(SENT.connect, (heard) => {
    // Each new connection allows one more invitation.
    visitOf(heard.customer).isInvited = false;
    heard.reply(HANDLED.elements, { elms });
    if (hasOverdueInvoice(heard)) offer(heard, infoCard);
  }),

  listen(SENT.monitoration, (heard) => {
    const told = Object.fromEntries((heard.payload as Field[]).map(({ name, value }) => [name, value]));
    const visit = visitOf(heard.customer);
    // Reports of titles, presses or times carry no `tela`, so the last known screen is kept.
    visit.screen = told.tela ?? visit.screen;
    if (told.tela === 'Phones') setTimeout(() => invite(heard), BEFORE_INVITING);
    // Only the regular report of the session's length contains `sessao`, so offers are timed by
    // it.
    if (!told.sessao || visit.screen !== 'HomeTabContainer') return;
    // Times are compared as text, which works because both parts are padded: "01:20" is past
    // "00:45" and "01:15", so both contents are due.
    for (const [time, content] of forWhoLingers)
      if (told.screenTime >= time && (content !== pixCampaign || mayOfferPix(heard.customer))) offer(heard, content);
  }),

  listen(SENT.contentStatus, ({ payload: { payload }, customer }) => {
    // Any other status leaves the content unanswered, and it can be offered again.
    if (['clicked', 'closed', 'ignored'].includes(payload.status)) answeredBy(customer).add(payload.contentStatusID);
  }),
];
