export interface Detail {
  label: string;
  value: string;
}

/** To spread into a list of details: without a value there is no line. */
export const fact = (label: string, value?: string | false | null): Detail[] => (value ? [{ label, value }] : []);
