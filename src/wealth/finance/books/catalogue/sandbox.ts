import type { Customer, Meaning } from '@/sandbox';
import type { Category, Subcategory } from '../../categories/operations';
import type { BankMovement } from '../sources/sandbox';

// The categories and subcategories of the sandbox's finance manager, and the words by which entries are sorted into them.

/**
 * The subcategories of entries that have a meaning of their own: for money that leaves, and for money that arrives. What pays for a
 * loan is spent, whatever the loan was for.
 */
const MEANINGS: Record<Exclude<Meaning, 'refund'>, { D: number; C: number }> = {
  own: { D: 96, C: 106 },
  saved: { D: 92, C: 107 },
  blocked: { D: 95, C: 108 },
  loan: { D: 94, C: 109 },
  invoice: { D: 111, C: 111 },
};

const CASH = 93;

const [HOME, TAXES] = [22, 81];
/** Who has sent a bill, by the second digit of its bar code: 2 to 4 are water, energy and telephone companies, the others authorities. */
const SENDERS: Record<string, number> = { 1: TAXES, 2: HOME, 3: HOME, 4: HOME, 5: TAXES, 7: TAXES };
const senderOfBill = (reference = '') => SENDERS[/^8(\d)\d{42}$/.exec(reference)?.[1] ?? ''];

/** The subcategories of money that the customer has neither spent nor earned: it was theirs before, or still is, or is owed. */
export const UNCOUNTED = [...[MEANINGS.own, MEANINGS.saved, MEANINGS.blocked].flatMap(({ D, C }) => [D, C]), MEANINGS.loan.C];

/** A subcategory: code, name, and the words that identify its entries. They match at the beginning of a word. */
type Row = [code: number, name: string, words?: RegExp];

// biome-ignore format: one category a line
const table: { category: number; name: string; colour: string; spent?: Row[]; earned?: Row[] }[] = [
  { category: 12, name: 'Cartão de Crédito', colour: '#5A6E74', spent: [[111, 'Cartão de Crédito']] },
  { category: 1, name: 'Alimentação', colour: '#B4530A', spent: [[11, 'Supermercado', /(super)?mercado|feira/], [12, 'Padaria', /padaria/], [13, 'Restaurantes', /restaurante|café/]] },
  { category: 2, name: 'Moradia', colour: '#2F62C4', spent: [[21, 'Aluguel e financiamento', /aluguel|financiamento|apartamento|condom|rent\b/], [22, 'Contas da casa', /energia|internet|água/], [23, 'Móveis e utensílios', /móveis|eletro/]] },
  { category: 3, name: 'Transporte', colour: '#6B46B8', spent: [[31, 'Combustível', /posto/], [32, 'Táxi e ônibus', /táxi|metrô|locadora/]] },
  { category: 4, name: 'Saúde', colour: '#B8336A', spent: [[41, 'Farmácia', /farmácia|ótica/], [42, 'Consultas e planos', /clínica|saúde|plano dental/]] },
  { category: 5, name: 'Educação', colour: '#1F7A8C', spent: [[51, 'Cursos e escola', /curso|escola|colégio/], [52, 'Livros', /livraria/]] },
  { category: 6, name: 'Lazer', colour: '#A23BA8', spent: [[61, 'Cinema e passeios', /cinema|museu/], [62, 'Viagens', /passagens|pousada/], [63, 'Assinaturas', /assinatura/]] },
  { category: 7, name: 'Pessoal', colour: '#8A5A00', spent: [[71, 'Roupas', /calçados|roupas/], [72, 'Academia e beleza', /academia/], [73, 'Família', /mesada/], [74, 'Seguros', /seguro/]] },
  { category: 8, name: 'Impostos e tarifas', colour: '#B23525', spent: [[81, 'Impostos', /imposto|iof/], [82, 'Tarifas e juros', /tarifa|juros|anuidade|encargos/]] },
  { category: 10, name: 'Recebimentos', colour: '#14714A', earned: [[101, 'Salário', /salário|payroll/], [102, 'Vendas e serviços', /venda|projeto/], [103, 'Rendimentos', /rendimento/], [104, 'Outros recebimentos', /./]] },
  { category: 9, name: 'Outros', colour: '#0E6B78', spent: [[92, 'Poupança e investimentos'], [93, 'Saques'], [94, 'Empréstimos'], [95, 'Valores bloqueados'], [96, 'Entre suas contas'], [97, 'Remessas ao exterior', /remessa/], [90, 'Sem categoria', /./]], earned: [[106, 'Entre suas contas'], [107, 'Resgates'], [108, 'Valores liberados'], [109, 'Crédito contratado'], [91, 'Sem categoria']] },
];

export const categories: Required<Category>[] = table
  .toSorted((one, other) => one.category - other.category)
  .map(({ category, name, colour }) => ({
    codigoGrupoCategoria: category,
    nomeGrupoCategoria: name,
    codigoCorGrupoCategoria: colour,
  }));

const system = table.flatMap(({ category, spent = [], earned = [] }) =>
  [...spent, ...earned].map((row) => {
    const subcategory: Subcategory = {
      codigoCategoria: row[0],
      nomeCategoria: row[1],
      codigoGrupoCategoriaVinculado: category,
      codigoNaturezaContabilCategoria: earned.includes(row) ? 'C' : 'D',
      indicadorCategoriaPadraoSistema: 'S',
    };
    return { subcategory, words: row[2] && new RegExp(`(?<!\\p{L})(${row[2].source})`, 'iu') };
  }),
);

export const ownSubcategories = (customer: Customer) =>
  customer.records('finance subcategories', () => new Map<number, Subcategory>());

export const subcategoriesOf = (customer: Customer): Subcategory[] => [
  ...system.map(({ subcategory }) => subcategory),
  ...ownSubcategories(customer).values(),
];

export const categoryOf = ({ codigoGrupoCategoriaVinculado }: Subcategory) =>
  categories.find(({ codigoGrupoCategoria }) => codigoGrupoCategoria === codigoGrupoCategoriaVinculado) as Required<Category>;

/**
 * Returns the subcategory chosen by the customer, or "Sem categoria" if it no longer exists. If none was chosen, the entry's meaning
 * or the bill's sender decides, and otherwise the words of its description. A refund belongs to what was paid, and makes it lower.
 */
export function subcategoryFor(
  customer: Customer,
  movement: Pick<BankMovement, 'description' | 'amount' | 'meaning' | 'refundOf' | 'reference'>,
  chosen?: number,
): Subcategory {
  const { description, amount, meaning, refundOf = description, reference } = movement;
  const nature = amount > 0 === (meaning !== 'refund') ? 'C' : 'D';
  const fitting = system.filter(({ subcategory }) => subcategory.codigoNaturezaContabilCategoria === nature);
  const meant = meaning && meaning !== 'refund' ? MEANINGS[meaning][nature] : undefined;
  // Also cash that a shop has handed out.
  const isCash = nature === 'D' && /^(Pix )?Saque\b/.test(refundOf);
  const bill = nature === 'D' ? senderOfBill(reference) : undefined;
  const code = chosen ?? meant ?? (isCash ? CASH : bill);
  const found =
    code === undefined
      ? fitting.find(({ words }) => words?.test(refundOf))?.subcategory
      : subcategoriesOf(customer).find(({ codigoCategoria }) => codigoCategoria === code);
  return found ?? fitting[fitting.length - 1].subcategory;
}
