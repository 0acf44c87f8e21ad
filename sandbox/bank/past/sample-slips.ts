/*
 * Issues a fixed set of bills to the sample customers and exports the complete codes of two of
 * them. Due dates count from the given day, so the mix of open, discounted and overdue bills is
 * the same whenever the sandbox starts. The exported codes are constants, built once when the
 * module loads.
 */
import { completeBarCode } from '@/core/text/bill-code';
import { businesses } from '../../businesses';
import type { SampleCustomers } from '../customers';
import type { NewSlip, Slips } from '../products/slips';

/** The README of the sandbox mentions these two codes, so they must not depend on the date. */
export const SAMPLE_SLIP = completeBarCode('9999' + '0000' + '0000048000' + '0000002718281828459045217');
/**
 * The digits 00000018790 repeat the amount 18_790 of the bill issued below, as 0000048000 does in
 * the code above. Change a code and its amount together.
 */
export const SAMPLE_UTILITY_BILL = completeBarCode('836' + '00000018790' + '0042' + '1618033988749894848204586');

/**
 * Bills for the sample customers: one with an early discount, one due today, an overdue one, one for any amount, and one with
 * additional fields.
 */
export function issueSampleSlips({ marina, aurora, bento }: SampleCustomers, { issue }: Slips, today: Date) {
  // Midnight in local time. Date carries days past the end of a month: from the 28th of January,
  // day(10) asks for the 38th and gets the 7th of February. Negative counts go back in the same
  // way.
  const day = (days: number) => new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);
  // Spread into the bills that charge for late payment; the others are issued without these two
  // fields.
  const late = { fine: 2, monthlyInterest: 1 };
  const collector = { code: '748', name: 'Banco Cooperativo do Sul' };
  const { school, mill, gym, clinic, charity, packaging } = businesses;

  // biome-ignore format: one slip a line
  const slips: NewSlip[] = [
    { barCode: SAMPLE_SLIP, payer: marina, issuer: school, amount: 48_000, due: day(10), discounts: [{ amount: 2_400, until: day(3) }], ...late },
    { payer: marina, issuer: gym, amount: 12_990, due: day(0), collector, ...late },
    { payer: marina, issuer: clinic, amount: 35_000, due: day(-6), ...late },
    { payer: marina, issuer: { name: 'Paulo Henrique Souza', document: '52998224725' }, amount: 90_000, due: day(35), rebate: 5_000, collector, guarantor: bento.mainHolder },
    { payer: marina, issuer: charity, amount: 0 },
    { payer: bento, issuer: school, amount: 96_000, due: day(10), ...late },
    { payer: aurora, issuer: mill, amount: 184_050, due: day(5), discounts: [{ amount: 9_200, until: day(1) }], ...late },
    { payer: aurora, issuer: mill, amount: 742_000, due: day(20), ...late },
    { payer: aurora, issuer: packaging, amount: 61_230, due: day(-2), collector, ...late },
    { barCode: SAMPLE_UTILITY_BILL, payer: marina, issuer: { name: 'Luz do Planalto' }, amount: 18_790, due: day(7) },
    {
      barCode: completeBarCode('858' + '00000000000' + '0007' + '1414213562373095048801688'),
      issuer: { name: 'Taxa de Licença Municipal' },
      amount: 0,
      fields: [
        { label: 'Inscrição municipal', mask: 'TEXTO', help: 'Número da inscrição municipal' },
        { label: 'Data de apuração', mask: 'DATA', help: 'Dia a que a taxa se refere' },
        { label: 'Valor da receita', mask: 'VALOR', help: 'Receita bruta do período' },
      ],
    },
  ];
  for (const slip of slips) issue(slip);
}
