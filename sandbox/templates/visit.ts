/*
 * Lets a sandbox customer book a conversation with the bank, at a branch or by phone. The form
 * collects the answers, its button leads to the documents screen, and that screen's button sends
 * everything to the order, which checks it and ends with a summary. The answers travel in params,
 * and whether they hold a branch decides which kind of booking is made. A second journey has no
 * form and just tells the app to open its phone list.
 */
import { DateUtil } from '@/core/date';
import type { Item } from '@/templates/description/configuration';
import { bookVisit, branches, freeHours, VISIT_DAY } from '../bank/branches';
import type { Customer } from '../bank/customers';
import { refuse } from '../bank/requests/refuse';
import { done, goTo, type JourneyVisit, linesOf, type SandboxJourney, screen, sheetOf } from './describe';

const TITLE = 'Agendar atendimento';
const choices = (...labels: string[]) => labels.map((label) => ({ label, value: label }));
/**
 * Events for a tab: they show its own fields and hide the other tab's, so switching back and forth
 * leaves one set visible.
 */
const only = (shown: string[], hidden: string[]) => [
  { type: 'show', names: shown },
  { type: 'hide', names: hidden },
];

/**
 * Counted from tomorrow: the index runs from 0 to 20 and gets 1 added, so the form looks at days 1
 * to 21 and leaves out today.
 */
const DAYS_AHEAD = 21;

/** A calendar would also offer days on which nobody has time. */
const freeDays = (bank: JourneyVisit['bank']) =>
  Array.from({ length: DAYS_AHEAD }, (_, index) => DateUtil.addDays(bank.clock.now(), index + 1))
    .map((date) => ({ label: DateUtil.format(date, 'dddd, D [de] MMMM'), value: DateUtil.format(date, VISIT_DAY) }))
    .filter(({ value }) => freeHours(bank, value).length > 0);

function form({ bank }: JourneyVisit) {
  // Fields that belong to one tab alone. The names must match those in items; a field in neither
  // list, such as the day, stays visible on both tabs.
  const [atBranch, byPhone] = [['agencia', 'acessibilidade'], ['telefone']];
  const tabs = [
    { label: 'Na agência', events: only(atBranch, byPhone) },
    { label: 'Por telefone', events: only(byPhone, atBranch) },
  ];
  const subjects = ['Conta e cartão', 'Crédito', 'Investimentos'].map((text) => ({ left: { text }, value: text }));
  // biome-ignore format: one item a line
  const items: Item[] = [
    { type: 'tabGroup', name: 'canal', tabs },
    { type: 'optionList', name: 'agencia', label: 'Agência', required: true, options: choices(...nearby.map(({ nomeAgencia }) => nomeAgencia)) },
    { type: 'input', name: 'telefone', label: 'Celular com DDD', format: 'phone9DDD', required: true },
    { type: 'picker', name: 'dia', label: 'Dia', required: true, options: freeDays(bank) },
    { type: 'picker', name: 'periodo', label: 'Período', required: true, options: choices('Manhã', 'Tarde') },
    { type: 'checkbox', name: 'assuntos', title: 'Assuntos', items: subjects, minChecked: 1, maxChecked: 2 },
    { type: 'radioGroup', name: 'com', title: 'Com quem', values: choices('Quem estiver livre', 'Meu gerente') },
    { type: 'slider', name: 'minutos', label: 'Minutos de conversa', minValue: 15, maxValue: 60, step: 15, value: 30, expanded: true },
    { type: 'switch', name: 'acessibilidade', title: 'Intérprete de Libras' },
    { type: 'text', text: 'Para adiantar a conversa', rightText: 'Opcional' },
    { type: 'datePicker', name: 'clienteDesde', label: 'Último atendimento' },
    { type: 'sliderGroup', sliders: [{ name: 'valor', label: 'Valor em vista', mode: 'money', minValue: 0, maxValue: 50_000, step: 500 }] },
    { type: 'submitButton', label: 'Continuar', action: goTo('documents') },
    { type: 'helpButton', label: 'O que levar', action: sheetOf('help') },
  ];
  const help = { title: 'O que levar', text: 'Um documento com foto. Se for falar de crédito, também um comprovante de renda.' };
  // The phone field starts hidden, the same state that the first tab's events produce.
  return screen('Form', TITLE, { items, hiddenItens: byPhone }, { screenParams: { bottomSheets: { help } } });
}

/**
 * The form's answers go on unchanged as requestParams. The list's name, 'documentos', is also the
 * key under which book reads the files.
 */
const documents = ({ params }: JourneyVisit) =>
  screen(
    'DocumentList',
    TITLE,
    {
      name: 'documentos',
      headerText: 'Documentos',
      items: [{ key: 'identidade', name: 'Documento com foto', required: true }],
      showEditOption: true,
      multiFormat: true,
      maxItems: 3,
      maxItemsPDF: 3,
      config: { maximumFileSizeKB: 4096, maximumDimension: 1000 },
    },
    {
      screenParams: { inlineMessage: { kind: 'info', message: 'Quem vai atender você lê os documentos antes.' } },
      footerParams: {
        mainButton: {
          title: 'Agendar atendimento',
          action: { name: 'order', params: { configName: 'book', requestParams: params, captcha: true } },
        },
      },
    },
  );

/** Branches in the customers' city. */
const nearby = branches.filter(({ textoEndereco }) => textoEndereco.endsWith('Brasília'));

/** At the branch, the customer gets the first free time of the morning or afternoon. */
function bookAt(bank: JourneyVisit['bank'], customer: Customer, name: string, day: string, period: string): string {
  const found = nearby.find(({ nomeAgencia }) => nomeAgencia === name);
  if (!found) throw refuse(422, 'Escolha uma agência');
  // Compares texts, and < binds tighter than ===. '09:30' < '12' is true and passes for 'Manhã';
  // '12:00' is greater than its own prefix '12', so noon counts as afternoon. A period other than
  // 'Manhã' selects the afternoon. The first hour that passes is taken.
  const [hour] = freeHours(bank, day).filter((each) => each < '12' === (period === 'Manhã'));
  if (!hour) throw refuse(422, 'Não há horário livre neste período', { providencia: 'Volte e escolha outro dia útil.' });
  bookVisit(bank, customer, { codigoUor: found.codigoUor, day, hour, withManager: false });
  return hour;
}

function book({ params, customer, bank }: JourneyVisit) {
  const { agencia, telefone, dia, periodo, documentos = [], captchaToken } = params;
  if (!captchaToken?.startsWith('form-')) throw refuse(422, 'Não foi possível confirmar que você não é um robô');
  if (documentos.length === 0) throw refuse(422, 'Envie um documento com foto');
  // Days of phone calls, kept apart because calls don't go through bookVisit. Checked together
  // with the visits, they hold a customer to one booking a day, of either kind.
  const calls = customer.records('booked calls', () => new Set<string>());
  if (calls.has(dia) || customer.visits.some(({ day }) => day === dia)) {
    throw refuse(422, 'Você já tem um atendimento neste dia', { providencia: 'Volte e escolha outro.' });
  }
  // bookAt can still refuse, and then no call has been noted either. Without a branch there is no
  // hour, and the day is remembered as a call.
  const hour = agencia && bookAt(bank, customer, agencia, dia, periodo);
  if (!agencia) calls.add(dia);
  // A visit shows its exact hour and leaves the period undefined; a call has no hour and shows the
  // period.
  const facts = {
    Agência: agencia,
    'Ligamos para': telefone,
    Dia: dia.replaceAll('.', '/'),
    Horário: hour,
    Período: hour ? undefined : periodo,
    Documentos: String(documentos.length),
  };
  return done('Atendimento agendado', { lines: linesOf(facts) });
}

export const branchVisit: SandboxJourney = {
  partnerName: 'rlc',
  serviceName: 'agendamento',
  offer: { title: TITLE, description: 'Na agência ou por telefone', icon: 'calendar' },
  start: form,
  screens: { documents },
  orders: { book },
};

/** Doesn't have a screen. It opens the list of the bank's phone numbers, which the app already has. */
export const talkToUs: SandboxJourney = {
  partnerName: 'rlc',
  serviceName: 'fale-com',
  forAnyone: true,
  start: () => ({
    parameters: {
      name: 'PerformAction',
      performAction: { action: { name: 'open', params: { type: 'SCREEN', target: 'Phones' } } },
    },
  }),
};
