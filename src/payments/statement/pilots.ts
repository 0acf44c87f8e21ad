export const PILOT_APP_CONSTANTS = {
  NEW_STATEMENT: 'extrNewStatement',
  SALARY_STATEMENT: 'extrContaSalario',
  /** Lets persons choose the file format, as companies always can. */
  STATEMENT_SHARE: 'extrCompartilhar',
};
