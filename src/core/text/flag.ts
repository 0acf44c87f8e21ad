/** How the bank's systems are told yes and no. */
export const flag = (isOn: unknown): 'S' | 'N' => (isOn ? 'S' : 'N');
