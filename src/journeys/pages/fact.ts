export interface Detail {
  label: string;
  value: string;
  /** For long codes: the value only appears when the customer opens the line. */
  isFolded?: boolean;
}

/** Spread the result into a list of details. Without a value it is empty. */
export const fact = (label: string, value?: string | false | null): Detail[] => (value ? [{ label, value }] : []);
