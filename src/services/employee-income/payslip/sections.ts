import { Money } from '@/core/text';

export interface PayslipItem {
  /** 'adjusted' is for corrections of earlier months. */
  origin: 'month' | 'adjusted';
  /** In reais, negative for deductions. */
  value: number;
  code?: string;
  name?: string;
  /** "Parcela 3 de 24" */
  detail?: string;
}

export type ViewMode = 'default' | 'adjust';

/** Entries with the same code, for example the instalments of two advances. */
interface PayslipGroup {
  code: string;
  title: string;
  data: { subtitle?: string; value: number }[];
}

interface PayslipSection {
  title: 'Pagamentos' | 'Descontos';
  data: PayslipGroup[];
}

const originOf = { default: 'month', adjust: 'adjusted' } as const;

/** Payments and deductions, in the order of the payslip. Empty sections are left out. */
export function sectionsOf(items: PayslipItem[], mode: ViewMode): PayslipSection[] {
  const sections: PayslipSection[] = [];
  for (const [place, { origin, value, code = `entry ${place}`, name, detail }] of items.entries()) {
    if (origin !== originOf[mode]) continue;
    const title = value >= 0 ? 'Pagamentos' : 'Descontos';
    const section = sections.find((each) => each.title === title) ?? { title, data: [] };
    if (!sections.includes(section)) sections.push(section);
    const group = section.data.find((each) => each.code === code) ?? { code, title: name ?? title, data: [] };
    if (!section.data.includes(group)) section.data.push(group);
    group.data.push({ subtitle: detail, value });
  }
  return sections;
}

// Added in cents, to avoid rounding errors.
export const sumOfGroup = ({ data }: PayslipGroup) => Money.sum(data.map(({ value }) => Money.cents(value)));
export const sumOfSection = ({ data }: PayslipSection) => Money.sum(data.map((group) => sumOfGroup(group)));
export const sumOfSections = (sections: PayslipSection[]) => Money.sum(sections.map((section) => sumOfSection(section)));
