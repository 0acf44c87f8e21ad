/** The bank's own code and its identification in the payment system (ISPB). */
export const OWN_BANK = {
  code: '999',
  ispb: '99999999',
  name: 'KOVARA S.A.',
  /** Servers send both codes as text or number, with or without leading zeros. */
  is: (codeOrIspb: string | number): boolean => [999, 99999999].includes(Number(codeOrIspb)),
};
