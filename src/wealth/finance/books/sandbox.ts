import { ANY, type Customer, cents, reais, refuse } from '@/sandbox';
import { CARD_CATEGORY } from '../categories/look';
import { type NamedSubcategory, NEW_SUBCATEGORY, type Subcategory } from '../categories/operations';
import type { FinanceEntry, InRequest } from '../entries/entry';
import { type Dates, type Nature, yesNo } from '../shared/gateway';
import { categoryOf, ownSubcategories, subcategoriesOf, subcategoryFor, UNCOUNTED } from './catalogue/sandbox';
import { type BankMovement, dayOf, type Named, type Source, sourcesIn, sourcesOf, type Visit } from './sources/sandbox';

// The finance manager's data in the sandbox: the entries sent by the banks, and the customer's changes to them. No money is moved
// here.

/** The customer's changes to an entry. */
export interface Edit {
  name?: string;
  subcategory?: number;
  isHidden?: boolean;
  taxGroup?: string;
}

export const notesOf = (customer: Customer) =>
  customer.records('finance notes', () => ({
    /** By the entry's number. */
    edits: new Map<number, Edit>(),
    /** Subcategories for all entries with the same description. */
    rules: new Map<string, number>(),
    /** In both lists, `id` is the entry's number. */
    manual: [] as BankMovement[],
    divisions: [] as (BankMovement & { parent: number })[],
    /** The last number used for an entry or a subcategory. */
    last: 1000,
  }));

export interface Line extends Edit {
  number: number;
  /** The number that the bank uses itself. */
  id: number;
  /** "A" if it comes from a bank, "M" if it was added manually, "D" if it is part of a divided entry. */
  code: 'A' | 'M' | 'D';
  /** Undefined for entries that were added manually. */
  source?: Source;
  date: Date;
  day: string;
  /** In cents, negative for outgoing money. For divided entries, this is the part that is left. */
  amount: number;
  /** The amount before it was divided. */
  whole: number;
  description: string;
  /** The original name. */
  original: string;
  sorted: Subcategory;
  parent?: Line;
  divisions: Line[];
}

export const ruleFor = (description: string, amount: number) => `${Math.sign(amount)} ${description}`;

/** A refund follows the rule for what was paid. */
const ruleOf = ({ description, amount, refundOf }: BankMovement) =>
  refundOf === undefined ? ruleFor(description, amount) : ruleFor(refundOf, -amount);

/** Whether the payment lowers the income tax. Of pension plans, only contributions to a PGBL do. */
const isDeductible = ({ pensionPlans }: Customer, { description, amount }: BankMovement) =>
  /plano de saúde|curso/i.test(description) ||
  (amount < 0 &&
    /previdência/i.test(description) &&
    pensionPlans.some(({ modality, name }) => modality === 'PGBL' && description.endsWith(name)));

const NUMBERS_OF_A_SOURCE = 10_000_000;

function lineOf(customer: Customer, movement: BankMovement, code: Line['code'], source?: Source): Line {
  const { edits, rules, divisions } = notesOf(customer);
  const { id, date, amount, description } = movement;
  const number = code === 'A' && source ? source.sequence * NUMBERS_OF_A_SOURCE + id : id;
  const said = edits.get(number);
  const line: Line = {
    taxGroup: isDeductible(customer, movement) ? '1' : undefined,
    ...said,
    number,
    id,
    code,
    source,
    date,
    day: dayOf(date),
    amount,
    whole: amount,
    description: said?.name ?? description,
    original: description,
    sorted: subcategoryFor(customer, movement, said?.subcategory ?? rules.get(ruleOf(movement))),
    divisions: [],
  };
  for (const division of divisions.filter(({ parent }) => parent === number)) {
    line.divisions.push({ ...lineOf(customer, division, 'D', source), parent: line });
    line.amount -= division.amount;
  }
  return line;
}

const isIn =
  ({ dataInicio, dataFim }: Dates) =>
  (movement: BankMovement) =>
    dayOf(movement.date) >= dataInicio && dayOf(movement.date) <= dataFim;

function linesOf({ customer }: Visit, sources: Source[], keeps: (movement: BankMovement) => boolean): Line[] {
  return [
    ...sources.flatMap((source) => source.past.filter(keeps).map((movement) => lineOf(customer, movement, 'A', source))),
    ...notesOf(customer)
      .manual.filter(keeps)
      .map((movement) => lineOf(customer, movement, 'M')),
  ].flatMap((line) => [line, ...line.divisions]);
}

/** The entries of a period, newest first. If an entry has been divided completely, only its parts are included. */
export const linesIn = (visit: Visit, dates: Dates, banks?: Named[]): Line[] =>
  linesOf(visit, sourcesIn(visit, banks), isIn(dates))
    .filter(({ amount }) => amount !== 0)
    .sort((one, other) => +other.date - +one.date || other.number - one.number);

/** The scheduled entries of a period, earliest first. These can't be opened or changed. */
export const plannedIn = (visit: Visit, dates: Dates, banks?: Named[]): Line[] =>
  sourcesIn(visit, banks)
    .flatMap((source) =>
      source.ahead.filter(isIn(dates)).map((plan) => lineOf(visit.customer, { ...plan, id: -plan.id }, 'A', source)),
    )
    .sort((one, other) => +one.date - +other.date);

export const allLines = (visit: Visit) => linesOf(visit, sourcesOf(visit), () => true);

export function findLine(visit: Visit, number: number, code?: string): Line {
  // What is due later today is already in today's list.
  const day = dayOf(visit.bank.clock.now());
  const line = [...allLines(visit), ...plannedIn(visit, { dataInicio: day, dataFim: day })].find(
    (each) => each.number === number && (code === undefined || each.code === code),
  );
  if (!line) throw refuse(404, 'Lançamento não encontrado');
  return line;
}

export const findNamed = (visit: Visit & { body: InRequest }) =>
  findLine(visit, visit.body.numeroTransacao, visit.body.codigoTransacaoInclusao);

export const NAMES_ENTRY = { numeroTransacao: ANY, codigoTransacaoInclusao: ANY };

export function edit(customer: Customer, number: number, said: Edit) {
  const { edits } = notesOf(customer);
  edits.set(number, { ...edits.get(number), ...said });
}

export function nextNumber(customer: Customer): number {
  notesOf(customer).last += 1;
  return notesOf(customer).last;
}

export function checkedText(text: string, maxLength: number): string {
  if (text.trim() === '' || text.length > maxLength) throw refuse(422, 'Descrição inválida');
  return text.trim();
}

export function checkedCents(value: number): number {
  if (!(value > 0)) throw refuse(422, 'Valor inválido');
  return cents(value);
}

/** The subcategory for money of that nature. One that the customer has just named is created. */
export function subcategoryOf(
  customer: Customer,
  named: Pick<NamedSubcategory, 'codigoCategoria' | 'codigoGrupoCategoria' | 'nomeCategoria'>,
  nature: Nature,
): Subcategory {
  const { codigoCategoria, codigoGrupoCategoria: category, nomeCategoria } = named;
  const fitting = subcategoriesOf(customer).filter(
    (each) => each.codigoGrupoCategoriaVinculado === category && each.codigoNaturezaContabilCategoria === nature,
  );
  const isNew = codigoCategoria === NEW_SUBCATEGORY;
  const known = fitting.find((each) => (isNew ? each.nomeCategoria === nomeCategoria : each.codigoCategoria === codigoCategoria));
  if (known) return known;
  if (!isNew || fitting.length === 0) throw refuse(422, 'Categoria inválida');
  const created: Subcategory = {
    ...fitting[0],
    codigoCategoria: nextNumber(customer),
    nomeCategoria: checkedText(nomeCategoria, 20),
    indicadorCategoriaPadraoSistema: 'N',
  };
  ownSubcategories(customer).set(created.codigoCategoria, created);
  return created;
}

export const natureOfLine = ({ whole }: Line): Nature => (whole > 0 ? 'C' : 'D');

/** Whether a line belongs to the income or to the spending. A refund belongs to the spending, although money has arrived. */
export const sideOf = ({ sorted }: Line): Nature => sorted.codigoNaturezaContabilCategoria;

/** Whether a line was spent or earned at all. */
const isCounted = ({ isHidden, sorted }: Line) => !isHidden && !UNCOUNTED.includes(sorted.codigoCategoria);

/**
 * Whether a line counts as spending, also for the budget. Refunds do, and make it lower. Card invoices don't, because their purchases
 * already count.
 */
export const isSpent = (line: Line) =>
  isCounted(line) && sideOf(line) === 'D' && line.sorted.codigoGrupoCategoriaVinculado !== CARD_CATEGORY;

/** If more came back than was spent in a subcategory, that subcategory is left out: nobody spends less than nothing. */
function withoutGains(spent: Line[]): Line[] {
  const totals = new Map<number, number>();
  for (const { sorted, amount } of spent) {
    totals.set(sorted.codigoCategoria, (totals.get(sorted.codigoCategoria) ?? 0) - amount);
  }
  return spent.filter(({ sorted }) => (totals.get(sorted.codigoCategoria) ?? 0) > 0);
}

export const spentAmong = (lines: Line[]): Line[] => withoutGains(lines.filter(isSpent));

/** What counts for money in and out. Card purchases don't, because their invoice will count. */
export function cashAmong(lines: Line[]): Line[] {
  const cash = lines.filter((line) => isCounted(line) && !line.source?.card);
  const gone = new Set(withoutGains(cash.filter((line) => sideOf(line) === 'D')));
  return cash.filter((line) => sideOf(line) === 'C' || gone.has(line));
}

const types: [RegExp, string][] = [
  [/^pix/i, 'PIX'],
  [/boleto/i, 'BOLETO'],
  [/salário/i, 'FOLHA_PAGAMENTO'],
  [/saque/i, 'SAQUE'],
  [/transferência|mesada/i, 'TRANSFERENCIA_MESMA_INSTITUICAO'],
  [/rendimento/i, 'RENDIMENTO_APLIC_FINANCEIRA'],
  [/energia|internet/i, 'CONVENIO_ARRECADACAO'],
  [/no débito|fatura/i, 'CARTAO'],
];

/** Converts a line to the server's format. */
export function entryOf(line: Line) {
  const { source, sorted } = line;
  const category = categoryOf(sorted);
  const [number, digit] = source?.account?.number.split('-') ?? [];
  return {
    numeroTransacaoInstituicaoParticipante: line.number,
    codigoTransacaoInclusao: line.code,
    indicadorTransacaoInclusao: line.code,
    codigoNaturezaContabilTransacao: natureOfLine(line),
    valorTransacao: reais(Math.abs(line.amount)),
    textoDescricaoTransacao: line.description,
    dataTransacao: line.day,
    codigoGrupoCategoriaTransacao: category.codigoGrupoCategoria,
    codigoCorGrupoCategoria: category.codigoCorGrupoCategoria,
    nomeGrupo: category.nomeGrupoCategoria,
    codigoCategoria: sorted.codigoCategoria,
    nomeCategoria: sorted.nomeCategoria,
    codigoTipoTransacao: source?.card ? 'CARTAO' : types.find(([words]) => words.test(line.original))?.[1],
    codigoOrigemTransacao: source?.card ? '9' : '6',
    codigoAgenciaOrigem: source?.account && Number.parseInt(source.account.branch, 10),
    numeroContaOrigem: source?.account && Number(number),
    digitoVerificadorContaOrigem: digit,
    textoBandeiraCartao: source?.card?.brand,
    codigoIdentificadorCartaoTransacao: source?.card && Number(source.card.ending),
    codigoCompensacaoInstituicao: source?.institution.code,
    nomeInstituicao: source?.institution.name,
    indicadorTransacaoImpostoRenda: line.taxGroup,
    indicadorOcultarTransacao: yesNo(line.isHidden),
  } satisfies FinanceEntry;
}
