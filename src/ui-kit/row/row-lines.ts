export type LineColor = 'default' | 'disabled' | 'light' | 'highlight' | 'warning';

export interface LineConfig {
  rightValue?: string | number;
  rightColor?: LineColor;
  labelColor?: LineColor;
  /** Formats the value as an amount. */
  rightBalanceValue?: boolean;
  rightHideDollar?: boolean;
  rightAccessibilityLabel?: string;
  accessibilityLabel?: string;
  numberOfLines?: number;
  ellipsizeMode?: 'head' | 'middle' | 'tail' | 'clip';
}

export interface RowTexts {
  title?: string;
  subtitle?: string;
  description?: string;
  complement?: string;
  /** At the right of the title. */
  value?: string | number | { text: string };
  titleLineConfig?: LineConfig;
  subtitleLineConfig?: LineConfig;
  descriptionLineConfig?: LineConfig;
  complementLineConfig?: LineConfig;
}

export type LineName = 'title' | 'subtitle' | 'description' | 'complement';

export interface Line extends LineConfig {
  name: LineName;
  label?: string;
}

const names: LineName[] = ['title', 'subtitle', 'description', 'complement'];

const isWritten = (text?: string | number) => text !== undefined && text !== null && text !== '';

/** The row's lines that have a text, from top to bottom. */
export function linesOf(row: RowTexts): Line[] {
  const value = typeof row.value === 'object' ? row.value?.text : row.value;
  return names
    .map((name) => {
      const config = row[`${name}LineConfig`];
      const rightValue = config?.rightValue ?? (name === 'title' ? value : undefined);
      return { ...config, name, label: row[name], rightValue };
    })
    .filter(({ label, rightValue }) => isWritten(label) || isWritten(rightValue));
}
