/** The bank's systems expect "S" for yes and "N" for no. */
export const flag = (isOn: unknown): 'S' | 'N' => (isOn ? 'S' : 'N');

/** Undefined if the bank says neither yes nor no. */
export const readFlag = (text?: string) => (text === 'S' ? true : text === 'N' ? false : undefined);
