import { DOMESTIC, INTERNAL, INTERNATIONAL, kindOfTransfer, TO_BRAZIL } from '../kinds';
import type { Template } from '../operations';

const SECTIONS = [
  { key: 'InterncionalBrasil', kind: TO_BRAZIL },
  { key: 'Interna', kind: INTERNAL },
  { key: 'Domestica', kind: DOMESTIC },
  { key: 'Interncional', kind: INTERNATIONAL },
];

/** The templates by their kinds, in the order of the start step. A kind without any keeps its section. */
export const templateSections = (templates: Template[], rotulos: Record<string, string | undefined>) =>
  SECTIONS.map(({ key, kind }) => ({
    key,
    title: rotulos[kind.label] ?? '',
    data: templates.filter((template) => kindOfTransfer(template) === kind),
  }));
