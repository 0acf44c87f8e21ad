/*
 * Holds the fixed pairs of icon and colour for statuses, spending categories and brands, and finds
 * the colour that belongs to an icon. Each list is a function of the theme's tokens, so its
 * colours follow the theme except where a literal is written. presetColour joins two of the lists
 * and searches them by icon name, not by id.
 */
import { createStyles, type Tokens } from '../../theme';

interface IconColour {
  id: string;
  /**
   * presetColour can't find an entry that leaves this out.
   */
  iconName?: string;
  iconColor: string;
}

/**
 * These colours aren't part of presetColour: asking it for `ui-success` gives undefined.
 */
export const StatusesStyles = createStyles((tokens): IconColour[] => [
  { id: 'critical', iconName: 'ui-warning', iconColor: tokens.ColorIconCritical },
  { id: 'warning', iconName: 'ui-information', iconColor: tokens.ColorIconWarning },
  { id: 'success', iconName: 'ui-success', iconColor: tokens.ColorIconSuccess },
]);

export const FinancialCategoriesStyles = createStyles((tokens): IconColour[] => [
  { id: 'food', iconName: 'cf-food', iconColor: tokens.ColorFinancialFood },
  { id: 'home', iconName: 'cf-home', iconColor: tokens.ColorFinancialHome },
  { id: 'transportation', iconName: 'cf-transportation', iconColor: tokens.ColorFinancialTransportation },
  { id: 'health', iconName: 'cf-health', iconColor: tokens.ColorFinancialHealth },
  { id: 'education', iconName: 'cf-education', iconColor: tokens.ColorFinancialEducation },
  { id: 'personal', iconName: 'cf-personal', iconColor: tokens.ColorFinancialPersonal },
  { id: 'entertainment', iconName: 'cf-entertainment', iconColor: tokens.ColorFinancialEntertainment },
  { id: 'tax', iconName: 'cf-tax', iconColor: tokens.ColorFinancialTax },
  { id: 'others', iconName: 'cf-others', iconColor: tokens.ColorFinancialOthers },
]);

/**
 * Apart from the first, these are literals, so they stay the same in every theme.
 */
export const BrandsStyles = createStyles((tokens): IconColour[] => [
  { id: 'kov', iconName: 'rel-kov-icon', iconColor: tokens.ColorBackgroundHighlightDefault },
  { id: 'pontara', iconName: 'rel-kov-pontara', iconColor: '#E50191' },
  { id: 'pix', iconName: 'fin-pix', iconColor: '#36b3A9' },
  { id: 'whatsapp', iconName: 'plt-whatsapp', iconColor: '#00E676' },
  { id: 'dotz', iconName: 'plt-dotz', iconColor: '#F58220' },
]);

/**
 * Needs the exact name and returns undefined for others, so the caller must have its own colour
 * ready. For example, `cf-food` gives ColorFinancialFood, and `fin-pix` gives its literal. Brands
 * come first and would win if a name were in both lists.
 */
export const presetColour = (iconName: string, tokens: Tokens) =>
  [...BrandsStyles(tokens), ...FinancialCategoriesStyles(tokens)].find((each) => each.iconName === iconName)?.iconColor;
