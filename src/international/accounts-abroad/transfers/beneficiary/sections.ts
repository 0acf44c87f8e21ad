import { DOMESTIC, INTERNAL, INTERNATIONAL, kindOfTransfer, TO_BRAZIL } from '../kinds';
import type { Template } from '../operations';

const SECTIONS = [
  { key: 'InterncionalBrasil', kind: TO_BRAZIL },
  { key: 'Interna', kind: INTERNAL },
  { key: 'Domestica', kind: DOMESTIC },
  { key: 'Interncional', kind: INTERNATIONAL },
];

/** Groups earlier transfers by type, in the same order as on the first step. Types without any keep their section. */
export const templateSections = (templates: Template[], rotulos: Record<string, string | undefined>) =>
  SECTIONS.map(({ key, kind }) => ({
    key,
    title: rotulos[kind.label] ?? '',
    data: templates.filter((template) => kindOfTransfer(template) === kind),
  }));
