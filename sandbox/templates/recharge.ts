import { DateUtil } from '@/core/date';
import type { Item, Params } from '@/templates/description/configuration';
import type { Customer } from '../bank/customers';
import { dayText } from '../bank/days';
import { writeMoney } from '../bank/money';
import { refuse } from '../bank/requests/refuse';
import { done, goTo, type JourneyVisit, linesOf, type SandboxJourney, screen, sheetOf } from './describe';
import { payingAccount, paymentScreen } from './paying';

const TITLE = 'Recarga de celular';
export const OPERATORS = ['Alô Sul', 'Brisa', 'Conecta', 'Fala Mais', 'Onda', 'Rede Viva', 'Sinal', 'Voz Norte'];
const AMOUNTS = [1500, 2000, 3000, 5000];

interface Saved {
  operadora: string;
  telefone: string;
}

const savedBy = (customer: Customer) => customer.records<Saved[]>('recharge numbers', () => []);
const when = (name: string, ...values: unknown[]) => ({ visibleWhen: { name, values } });
const rule = (jsExpression: string, errorMessage: string) => ({ jsExpression, errorMessage });

function operators({ customer }: JourneyVisit) {
  const saved = savedBy(customer).map((number) => ({
    icon: 'mobile-phone',
    title: number.telefone,
    description: number.operadora,
    action: goTo('form', number),
  }));
  const history = { icon: 'clock', title: 'Recargas feitas', description: 'Mês a mês', action: goTo('history') };
  const tiles = OPERATORS.map((operadora) => ({ title: operadora, icon: 'mobile-phone', action: goTo('form', { operadora }) }));
  const help = { title: 'Como funciona', text: 'Os créditos chegam ao celular pré-pago em até dez minutos, sem tarifa.' };
  return screen(
    'GridList',
    TITLE,
    {
      gridProps: { title: 'Qual é a operadora?', items: tiles },
      listProps: { title: 'Suas recargas', items: [...saved, history] },
    },
    {
      headerParams: { rightButtons: [{ icon: 'interface-question-mark', accessibilityLabel: 'Ajuda', action: sheetOf('help') }] },
      screenParams: { bottomSheets: { help } },
    },
  );
}

function form({ params: { operadora, telefone }, bank }: JourneyVisit) {
  const minDate = DateUtil.format(DateUtil.addDays(bank.clock.now(), 1), 'YYYY-MM-DD');
  const amounts = [
    ...AMOUNTS.map((cents) => ({ id: String(cents), label: writeMoney(cents) })),
    { id: 'outro', label: 'Outro valor' },
  ];
  const ways = [
    { id: 'sms', label: 'Por SMS' },
    { id: 'email', label: 'Por e-mail' },
  ];
  const saving = [
    { id: 'sim', label: 'Sim, para a próxima recarga' },
    { id: 'nao', label: 'Não' },
  ];
  // biome-ignore format: one item a line
  const items: Item[] = [
    { type: 'list', lines: linesOf({ Operadora: operadora }) },
    { type: 'textInput', name: 'telefone', label: 'Celular com DDD', format: 'phone', value: telefone, required: true, validations: [rule(String.raw`/^\d\d9\d{8}$/.test(__value.replace(/\D/g, ''))`, 'Digite um celular: o número começa com 9.')] },
    { type: 'selectField', name: 'valor', label: 'Valor', optionsList: amounts, required: true },
    { type: 'moneyField', name: 'outroValor', label: 'Valor da recarga', required: true, ...when('valor', 'outro'), validations: [rule('__value >= 10 && __value <= 200', 'Escolha de R$ 10,00 a R$ 200,00.'), rule('__value % 5 === 0', 'A operadora só aceita múltiplos de R$ 5,00.')] },
    { type: 'switch', name: 'programar', label: 'Programar', description: 'Recarregar em outro dia, ou todo mês' },
    { type: 'dateField', name: 'dia', label: 'Primeira recarga', required: true, calendarType: 'calendar', calendarProps: { minDate }, ...when('programar', true) },
    { type: 'numberField', name: 'meses', label: 'Por quantos meses', initialValue: 1, maxValue: 12, ...when('programar', true), validations: [rule('__value >= 1', 'Escolha pelo menos um mês.')] },
    { type: 'title', title: 'Aviso da recarga' },
    { type: 'checkboxGroup', name: 'avisos', label: 'Como você quer ser avisado?', optionsList: ways },
    { type: 'textInput', name: 'email', label: 'E-mail', format: 'email', required: true, ...when('avisos', 'email') },
    { type: 'textArea', name: 'recado', label: 'Recado no SMS', maxLength: 80, ...when('avisos', 'sms'), validations: [rule('!/https?:|www\\./i.test(__value)', 'O recado não pode ter links.')] },
    { type: 'radioGroup', name: 'salvar', label: 'Guardar este número?', value: 'nao', optionsList: saving },
    { type: 'checkbox', name: 'novidades', label: 'Quero receber ofertas da operadora' },
    { type: 'text', size: 'small', text: 'Você confere tudo antes de pagar.' },
  ];
  const footerParams = { mainButton: { title: 'Continuar', action: goTo('payment', { operadora }) } };
  return screen('FormVIZ', TITLE, { items }, { footerParams });
}

function readRecharge({ operadora, telefone, valor, outroValor, programar, dia, meses }: Params) {
  const amount = valor === 'outro' ? Math.round(outroValor * 100) : Number(valor);
  const isPossible = amount >= 1000 && amount <= 20_000 && !(meses > 12);
  if (!OPERATORS.includes(operadora) || !isPossible) throw refuse(422, 'Confira a operadora, o valor e os meses');
  if (String(telefone).endsWith('0000'))
    throw refuse(422, `Este número não é da ${operadora}`, { providencia: 'Confira o celular.' });
  const days: string[] = programar
    ? Array.from({ length: meses }, (_, later) => DateUtil.add(dia, later, 'M', 'DD/MM/YYYY'))
    : [];
  const facts = {
    Operadora: operadora,
    Celular: telefone,
    Quando: days[0] ?? 'Agora',
    Repete: days.length > 1 && `Por ${days.length} meses`,
  };
  return { amount, days, facts };
}

function payment({ params }: JourneyVisit) {
  const { amount, days, facts } = readRecharge(params);
  const terms = 'Uma recarga feita não pode ser cancelada. As programadas podem, até a véspera.';
  return paymentScreen(amount, facts, params, terms, {
    priceOf: days.length > 0 ? 'Valor de cada recarga' : undefined,
    payee: params.telefone,
  });
}

function pay(visit: JourneyVisit) {
  const { params, bank, customer } = visit;
  const { operadora, telefone } = params;
  const { amount, days, facts } = readRecharge(params);
  const move = { from: payingAccount(visit), amount, description: TITLE, counterpart: `${operadora}, ${telefone}`, isSent: true };
  if (days.length === 0) bank.move(move);
  const endSeries = () => {
    for (const plan of plans) plan.cancel();
  };
  const plans = days.map((day) =>
    bank.schedule({
      ...move,
      date: DateUtil.newDate(day),
      isCancellable: true,
      ...(days.length > 1 && { repeats: 'monthly', endSeries }),
    }),
  );
  const saved = savedBy(customer);
  if (params.salvar === 'sim' && !saved.some((number) => number.telefone === telefone)) saved.push({ operadora, telefone });
  return done(days.length > 0 ? 'Recarga programada' : 'Recarga feita', {
    description: days.length > 0 && 'Para cancelar, abra os lançamentos futuros no extrato.',
    amount: writeMoney(amount),
    lines: linesOf(facts),
    again: 'Fazer outra recarga',
  });
}

function history({ params, customer, bank }: JourneyVisit) {
  const month = params.mesAno ?? DateUtil.format(bank.clock.now(), 'MMYYYY');
  const sections = customer.accounts
    .flatMap(({ entries }) => entries)
    .filter(({ description, date }) => description === TITLE && DateUtil.format(date, 'MMYYYY') === month)
    .sort((one, other) => +other.date - +one.date)
    .map(({ date, amount, counterpart }) => ({
      title: dayText(date),
      data: [{ title: writeMoney(-amount), description: counterpart }],
    }));
  return screen('MonthPeriodCarousel', 'Recargas feitas', {
    sectionProps: { formatData: true, sections },
    emptyText: 'Nenhuma recarga neste mês',
  });
}

export const recharge: SandboxJourney = {
  partnerName: 'mobile-kov',
  serviceName: 'recarga-celular',
  offer: { title: TITLE, description: 'Créditos para um pré-pago', icon: 'mobile-phone' },
  start: operators,
  screens: {
    form,
    payment,
    history,
    // The bank's numbers for the operators start at 1.
    operadora: (visit) => form(Object.assign(visit, { params: { operadora: OPERATORS[visit.params.codigoOperadora - 1] } })),
  },
  orders: { pay },
};
