/*
 * Picks out what can be shown of list items and sections that arrive as loosely typed records.
 * `hasContent` judges single items, and `refactSections` uses it to drop empty rows before it
 * drops the sections left without rows.
 */
import type { Params } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';

/**
 * Pairs of description and value fields, shifted by one name: line two shows `description` beside
 * `secondaryValue`, because `value` isn't among the further lines.
 */
const FURTHER_LINES = [
  ['description', 'secondaryValue'],
  ['secondaryDescription', 'tertiaryValue'],
  ['tertiaryDescription', 'quaternaryValue'],
];
const CONTENT = ['title', 'value', 'image', 'placeholder', 'icon', ...FURTHER_LINES.flat()];

export const hasContent = (item: Params) => CONTENT.some((field) => item[field] !== undefined);

/** Lines two to four. Their values are hidden if there is an icon or badge at the right. */
export function furtherLines(item: Params) {
  if (item.centralized) return [];
  // A badge without a value doesn't count, so it leaves the values visible.
  const showsValues = !item.rightIcon && !item.badge?.value;
  return FURTHER_LINES.map(([description, value]) => ({
    description: asText(item[description]),
    value: showsValues ? asText(item[value]) : undefined,
  })).filter(({ description, value }) => description || value);
}

export interface Section {
  title?: string;
  data?: Params[];
}

/** With `formatData`, sections with the same title are combined. */
export function refactSections({ formatData, sections }: { formatData?: boolean; sections?: Section[] } = {}) {
  const merged: { title?: string; data: Params[] }[] = [];
  for (const { title, data } of recordsOf(sections)) {
    const rows = recordsOf(data).filter(hasContent);
    // Titles are compared strictly, so untitled sections are combined too. A, B, A become A, B,
    // with the later rows of A behind its earlier ones.
    const same = formatData ? merged.find((section) => section.title === title) : undefined;
    if (same) same.data.push(...rows);
    else merged.push({ title, data: rows });
  }
  return merged.filter(({ data }) => data.length > 0);
}
