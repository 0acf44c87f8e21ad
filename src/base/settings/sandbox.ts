export const parameters = { ESCONDE_MASCARA: 'S' };
