export const PILOT_APP_CONSTANTS = {
  NEW_STATEMENT: 'extrNewStatement',
  SALARY_STATEMENT: 'extrContaSalario',
  /** People may choose the kind of file, as companies always do. */
  STATEMENT_SHARE: 'extrCompartilhar',
};
