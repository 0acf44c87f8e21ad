/*
 * Plays the bank's side of the limit requests for the sandbox, reading and changing the settings
 * kept for each customer. Amounts are held in cents and converted to reais on the way out and back
 * on the way in. A change that has to wait stays beside the current value, and later answers
 * report both.
 */
import { ANY, type Answer, answer, type Bank, type Customer, cents, type MenuEntry, reais, refuse, writeMoney } from '@/sandbox';
import { available, highestOf, type LimitName, limitOf, NIGHT_END, set, settingsOf } from './book/sandbox';
import { KINDS } from './limits';
import {
  type ChangeResult,
  changePixLimits,
  changePixNightTime,
  consultAvailablePixLimits,
  consultPixLimits,
  getPixNightTime,
  type LimitOperation,
  type Limits,
  searchTime,
  WAITS_FOR_CONFIRMATION,
} from './operations';

/**
 * The name in the settings, the operation that lists the group, and its description. Without an
 * operation a group appears only in the list of all limits. The descriptions are also keys:
 * wishesOf finds the name by them, and byKind sorts by "agendad" and "cadastrad" in them.
 */
const groups: [LimitName, LimitOperation | undefined, string][] = [
  ['day', 'PIX', 'Pix - Diurno'],
  ['night', 'PIX', 'Pix - Noturno'],
  ['scheduled', 'PIX-AGENDADO', 'Pix agendado - Agendamentos por dia'],
  ['favourites', undefined, 'Pessoas cadastradas - Favoritos, por dia'],
];

const STARTS = [20, 22];
/**
 * 20 becomes "200000".
 */
const timeOf = (hour: number) => `${String(hour).padStart(2, '0')}0000`;

/** By default all limits. */
function limitsOf(bank: Bank, customer: Customer, wanted?: LimitOperation): Limits {
  const settings = settingsOf(customer);
  const now = (name: LimitName) => reais(limitOf(customer, name));
  // Without a waiting change the new limit equals the current one, which the screens read as
  // nothing pending.
  const next = (name: LimitName) => reais(settings[name].waiting?.value ?? limitOf(customer, name));
  const tipoLimite = groups
    .filter(([, operation]) => !wanted || operation === wanted)
    .map(([name, , grupoDesc]) => ({
      grupoDesc,
      limiteAtual: now(name),
      limiteNovo: next(name),
      limiteDisponivel: reais(available(bank, customer, name)),
    }));
  // Channels and roles belong to immediate payments, so the scheduled list goes without them.
  if (wanted === 'PIX-AGENDADO') return { tipoLimite };
  return {
    tipoLimite,
    limiteCanal: [{ limiteAtualCanal: now('channel'), limiteNovoCanal: next('channel') }],
    limitePapel: customer.mode === 'PJ' ? [{ limiteAtualPapel: now('role'), limiteNovoPapel: next('role') }] : [],
  };
}

/**
 * Turns the requested limits into names and cents, and throws at the first one that is unknown,
 * negative or too high. It changes nothing itself.
 */
function wishesOf(customer: Customer, { tipoLimite = [], limiteCanal = [], limitePapel = [] }: Limits = {}) {
  const nameOf = (wanted: string) => groups.find(([, , description]) => description === wanted)?.[0];
  return [
    ...tipoLimite.map(({ grupoDesc, limiteNovo }) => [nameOf(grupoDesc), limiteNovo] as const),
    ...limiteCanal.map(({ limiteNovoCanal }) => ['channel', limiteNovoCanal] as const),
    ...limitePapel.map(({ limiteNovoPapel }) => ['role', limiteNovoPapel] as const),
  ].map(([name, amount]) => {
    const value = cents(amount);
    // Written as a negation so that NaN is refused too, since NaN >= 0 is false. Zero is a valid
    // limit.
    if (!(name && value >= 0)) throw refuse(422, 'Limite inválido');
    const highest = highestOf(customer);
    if (value > highest) throw refuse(422, `O maior limite pelo aplicativo é de ${writeMoney(highest)}`);
    return { name, value };
  });
}

const WAITING: ChangeResult = {
  codMensagem: WAITS_FOR_CONFIRMATION,
  registroH: [{ texto: 'Confirme no Caixa eletrônico Kov ou no internet banking. O novo limite vale 24h depois.' }],
};

/** A limit applies to what is ordered from now on. What the customer has scheduled before is still sent. */
function doneFor({ accounts }: Customer): ChangeResult {
  // One such payment in any account is enough to add the sentence about what is still sent.
  const hasScheduled = accounts.some(({ scheduled }) => scheduled.some(({ announcedAs }) => announcedAs === 'Pix agendado'));
  const rest = hasScheduled ? ' Os Pix que você já agendou serão enviados, mesmo acima deles.' : '';
  return { codMensagem: 0, registroH: [{ texto: `Seus novos limites já estão valendo.${rest}` }] };
}

export const answers: Answer[] = [
  answer(
    consultAvailablePixLimits,
    ({ bank, customer }) => ({
      limitesDisponiveisPIX: limitsOf(bank, customer),
    }),
    { fields: { nomeTipoOperacao: 'PIX', solicitaAgendado: 'SIM', showPessoaCadastrada: 'SIM' } },
  ),
  answer(consultPixLimits, ({ body, bank, customer }) => ({ limitesPIX: limitsOf(bank, customer, body.nomeTipoOperacao) }), {
    fields: { nomeTipoOperacao: ANY },
  }),
  answer(changePixLimits, ({ body, bank, customer }) => {
    const settings = settingsOf(customer);
    // Everything is validated first, so that a single wrong amount refuses the whole request.
    const kinds = KINDS.map(({ name }) => [name, wishesOf(customer, body[name])] as const);
    // Runs only after wishesOf has accepted all kinds. The check for `waiting` below must follow
    // it, as it looks at what these changes left behind.
    for (const { name, value } of kinds.flatMap(([, wishes]) => wishes)) set(bank, settings[name], value);
    const done = doneFor(customer);
    // Each kind gets one result: a single waiting limit makes the whole kind wait, even if its
    // other limits are already valid. A kind without wishes gets the normal message.
    return Object.fromEntries(
      kinds.map(([kind, wishes]) => [kind, wishes.some(({ name }) => settings[name].waiting) ? WAITING : done]),
    );
  }),
  answer(getPixNightTime, ({ customer }) => {
    const { value, waiting } = settingsOf(customer).nightStart;
    // The empty text means no pending start, and windowOf then uses the current one.
    const inicioHorarioNovo = waiting ? timeOf(waiting.value) : '';
    return { horarios: [{ inicioHorarioVigente: timeOf(value), inicioHorarioNovo, fimHorarioVigente: timeOf(NIGHT_END) }] };
  }),
  answer(searchTime, () => ({ horarios: STARTS.map(timeOf) })),
  answer(
    changePixNightTime,
    ({ body, bank, customer }) => {
      // Compares in the format of the offered list, so "220000" gives 22 and a time that wasn't
      // offered finds nothing.
      const hour = STARTS.find((each) => timeOf(each) === body.inicioHorarioNovo);
      if (!hour) throw refuse(422, 'Escolha um dos horários oferecidos');
      set(bank, settingsOf(customer).nightStart, hour);
    },
    { fields: { inicioHorarioNovo: ANY } },
  ),
];

export const parameters = { ALTERA_PIX_NOTURNO: 'S', LIMITES_PIX: 'S' };

export const menu: MenuEntry[] = [
  {
    group: 'Pix',
    place: 80,
    text: 'Limites Pix',
    screen: 'ConsultLimits',
    movesMoney: false,
    description: 'Quanto você pode enviar de dia e à noite',
  },
];
