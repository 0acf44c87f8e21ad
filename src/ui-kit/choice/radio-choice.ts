import { createContext } from 'react';
import type { RowTexts } from './RowLines';

export interface RadioOption extends RowTexts {
  value?: any;
  accessibilityLabel?: string;
  disabled?: boolean;
}

/** Colours and highlight that older screens ask for. A choice looks the same everywhere, so the theme's hold. */
export interface RadioLook {
  highlightStyle?: 'outline';
  activeColor?: string;
  color?: string;
  highlightColor?: string;
}

export interface RadioChoice {
  selectedIndex: number | null;
  invalid: boolean;
  select(index: number, option: RadioOption): void;
  /** Tells the group what stands at a place, so that it can give the chosen value to its form. */
  join(index: number, option: RadioOption): () => void;
}

/** The group around a row. */
export const RadioChoiceContext = createContext<RadioChoice | null>(null);
