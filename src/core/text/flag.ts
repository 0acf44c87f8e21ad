/** The bank's systems expect "S" for yes and "N" for no. */
export const flag = (isOn: unknown): 'S' | 'N' => (isOn ? 'S' : 'N');

const YES = /^(s(im)?|true|1)$/i;
const NO = /^(n([aã]o)?|false|0)$/i;

/** Systems have different words for yes. */
export const isYes = (said: unknown): boolean => YES.test(String(said).trim());
/** Not the opposite of `isYes`: the bank may say neither. */
export const isNo = (said: unknown): boolean => NO.test(String(said).trim());
export const readFlag = (said: unknown): boolean | undefined => (isYes(said) ? true : isNo(said) ? false : undefined);

/** Parameters from a menu or the phone. There, everything is a text, also true and false. */
export const readParameters = (texts: object = {}): Record<string, unknown> =>
  Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, text === 'true' || (text !== 'false' && text)]));
