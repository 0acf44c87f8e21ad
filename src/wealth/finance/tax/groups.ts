/*
 * Defines the sections of the tax return and assigns entries to them. A choice in the options
 * leads to declareAs, which saves the code through changeEntry. Not being declared is a code of
 * its own, which is sent like the others but isn't part of TAX_GROUPS.
 */
import { openOptions } from '@/design-system/components/choice/openOptions';
import { fetchChangeIrId } from '../detail/operations';
import { type FinanceEntry, inRequest } from '../entries/entry';
import { changeEntry } from '../entries/lists';

/** The sections of the income tax return to which an entry can belong. */
export const TAX_GROUPS = [
  { code: '1', name: 'Pagamentos efetuados', iconName: 'banking-bill-paid' },
  { code: '2', name: 'Bens e direitos', iconName: 'home' },
  { code: '3', name: 'Dívidas e ônus reais', iconName: 'file-dollar' },
  { code: '4', name: 'Doações efetuadas', iconName: 'rewards-gift' },
];
export type TaxGroup = (typeof TAX_GROUPS)[number];

const NOT_DECLARED = '0';

/**
 * Undefined stands for both a missing code and an entry that isn't declared, so callers needn't
 * tell them apart.
 */
export const taxGroupOf = (code?: string) => TAX_GROUPS.find((group) => group.code === code);

export function getIRGroupLabel(code?: string): string {
  const group = taxGroupOf(code);
  return group ? `IRPF • ${group.name}` : 'Lançamento não será declarado';
}

/**
 * Without a code, this removes the entry from the tax return.
 */
export const declareAs = (entry: FinanceEntry, code = NOT_DECLARED) =>
  void changeEntry(entry, async () => {
    // The same object goes into the request and is returned as the change to the entry, but only
    // after the request has succeeded.
    const said = { indicadorTransacaoImpostoRenda: code };
    await fetchChangeIrId({ ...inRequest(entry), ...said });
    return said;
  });

export function chooseTaxGroup(entry: FinanceEntry) {
  // A missing or unknown code counts as not declared, so one option is always preselected.
  const current = taxGroupOf(entry.indicadorTransacaoImpostoRenda)?.code ?? NOT_DECLARED;
  openOptions({
    id: 'BOTTOM_SHEET_IR_ID',
    title: 'Qual o tipo desse lançamento para o IRPF?',
    options: [...TAX_GROUPS.map(({ code }) => code), NOT_DECLARED].map((id) => ({ id, label: getIRGroupLabel(id) })),
    chosen: new Set([current]),
    // Choosing the current section again sends no request.
    onChoose: ([code]) => code !== current && declareAs(entry, code),
  });
}
