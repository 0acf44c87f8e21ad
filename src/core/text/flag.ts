/** The bank's systems expect "S" for yes and "N" for no. */
export const flag = (isOn: unknown): 'S' | 'N' => (isOn ? 'S' : 'N');
