import { createContext } from 'react';
import type { RowTexts } from './RowLines';

export interface RadioOption extends RowTexts {
  value?: any;
  accessibilityLabel?: string;
  disabled?: boolean;
}

/** Older screens still set these colours, but they are ignored: options always have the theme's colours. */
export interface RadioLook {
  highlightStyle?: 'outline';
  activeColor?: string;
  color?: string;
  highlightColor?: string;
}

interface RadioChoice {
  selectedIndex: number | null;
  invalid: boolean;
  select(index: number, option: RadioOption): void;
  /** Tells the group which option is at this index, so that the form receives the right value. */
  join(index: number, option: RadioOption): () => void;
}

export const RadioChoiceContext = createContext<RadioChoice | null>(null);
