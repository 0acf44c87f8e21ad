/** Yes or no. How insurers write it depends on the system, and both texts would count as true. */
export type Flag = 'S' | 'N' | 0 | 1 | boolean;

export const isYes = (flag?: Flag): boolean => /^(S|1|true)$/i.test(String(flag));
export const writeFlag = (isOn: boolean): 'S' | 'N' => (isOn ? 'S' : 'N');
