import type { Customer } from '@/sandbox';
import type { Category, Group } from '../../categories/operations';
import type { Movement } from '../sources/sandbox';

// The groups and categories of the sandbox's finance manager, and the words by which entries are sorted into them.

const [SAVED, BLOCKED] = [92, 95];

/** The categories of money that the customer still has. It isn't spent. */
export const UNSPENT = [SAVED, BLOCKED];

/** The category of what is paid for a loan, whatever it was for. */
const LOANS = 94;

/** A category: code, name, and the words that identify its entries. They match at the beginning of a word. */
type Row = [code: number, name: string, words?: RegExp];

// biome-ignore format: one group a line
const table: { group: number; name: string; colour: string; spent?: Row[]; earned?: Row[] }[] = [
  { group: 12, name: 'Cartão de Crédito', colour: '#5A6E74', spent: [[111, 'Cartão de Crédito', /(?<!encargos da )fatura/]] },
  { group: 1, name: 'Alimentação', colour: '#B4530A', spent: [[11, 'Supermercado', /(super)?mercado|feira/], [12, 'Padaria', /padaria/], [13, 'Restaurantes', /restaurante|café/]] },
  { group: 2, name: 'Moradia', colour: '#2F62C4', spent: [[21, 'Aluguel e financiamento', /aluguel|financiamento|condom|rent\b/], [22, 'Contas da casa', /energia|internet|água/], [23, 'Móveis e utensílios', /móveis|eletro/]] },
  { group: 3, name: 'Transporte', colour: '#6B46B8', spent: [[31, 'Combustível', /posto/], [32, 'Táxi e ônibus', /táxi|metrô|locadora/]] },
  { group: 4, name: 'Saúde', colour: '#B8336A', spent: [[41, 'Farmácia', /farmácia|ótica/], [42, 'Consultas e planos', /clínica|saúde/]] },
  { group: 5, name: 'Educação', colour: '#1F7A8C', spent: [[51, 'Cursos e escola', /curso|escola|colégio/], [52, 'Livros', /livraria/]] },
  { group: 6, name: 'Lazer', colour: '#A23BA8', spent: [[61, 'Cinema e passeios', /cinema|museu/], [62, 'Viagens', /passagens|pousada/], [63, 'Assinaturas', /assinatura/]] },
  { group: 7, name: 'Pessoal', colour: '#8A5A00', spent: [[71, 'Roupas', /calçados|roupas/], [72, 'Academia e beleza', /academia/], [73, 'Família', /mesada/]] },
  { group: 8, name: 'Impostos e tarifas', colour: '#B23525', spent: [[81, 'Impostos', /imposto/], [82, 'Tarifas e juros', /tarifa|juros|anuidade|encargos/]] },
  { group: 10, name: 'Recebimentos', colour: '#14714A', earned: [[101, 'Salário', /salário|payroll/], [102, 'Vendas e serviços', /venda|projeto/], [103, 'Rendimentos', /rendimento|resgate/], [104, 'Outros recebimentos', /./]] },
  { group: 9, name: 'Outros', colour: '#0E6B78', spent: [[SAVED, 'Poupança e investimentos', /poupança|aplicação|previdência|capitalização/], [BLOCKED, 'Valores bloqueados', /bloqueio/], [93, 'Saques', /saque/], [LOANS, 'Empréstimos'], [90, 'Sem categoria', /./]], earned: [[91, 'Sem categoria']] },
];

export const groups: Group[] = table
  .toSorted((one, other) => one.group - other.group)
  .map(({ group, name, colour }) => ({ codigoGrupoCategoria: group, nomeGrupoCategoria: name, codigoCorGrupoCategoria: colour }));

const system = table.flatMap(({ group, spent = [], earned = [] }) =>
  [...spent, ...earned].map((row) => {
    const category: Category = {
      codigoCategoria: row[0],
      nomeCategoria: row[1],
      codigoGrupoCategoriaVinculado: group,
      codigoNaturezaContabilCategoria: earned.includes(row) ? 'C' : 'D',
      indicadorCategoriaPadraoSistema: 'S',
    };
    return { category, words: row[2] && new RegExp(`(?<!\\p{L})(${row[2].source})`, 'iu') };
  }),
);

export const ownCategories = (customer: Customer) => customer.records('finance categories', () => new Map<number, Category>());

export const categoriesOf = (customer: Customer): Category[] => [
  ...system.map(({ category }) => category),
  ...ownCategories(customer).values(),
];

export const groupOf = ({ codigoGrupoCategoriaVinculado }: Category) =>
  groups.find(({ codigoGrupoCategoria }) => codigoGrupoCategoria === codigoGrupoCategoriaVinculado) as Group;

/**
 * Returns the category chosen by the customer, or "Sem categoria" if it no longer exists. If none was chosen, the words of the
 * description decide, except for loans: their names tell what they were for, such as coffee. A refund belongs to what was bought.
 */
export function categoryFor(
  customer: Customer,
  { description, amount, isForLoan, isRefund }: Pick<Movement, 'description' | 'amount' | 'isForLoan' | 'isRefund'>,
  chosen?: number,
): Category {
  const nature = amount > 0 && !isRefund ? 'C' : 'D';
  const fitting = system.filter(({ category }) => category.codigoNaturezaContabilCategoria === nature);
  const code = chosen ?? (isForLoan && amount < 0 ? LOANS : undefined);
  const found =
    code === undefined
      ? fitting.find(({ words }) => words?.test(description))?.category
      : categoriesOf(customer).find(({ codigoCategoria }) => codigoCategoria === code);
  return found ?? fitting[fitting.length - 1].category;
}
