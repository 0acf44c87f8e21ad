/*
 * Turns a slip's instructions into Portuguese text for display. `instructionLines` gives one entry
 * per editor, with the editor's screen name and, where the dates no longer fit the due date, a
 * problem. `afterDue` words protest and negativation separately.
 */
import { withSlashes } from '@/core/date';
import { inReais } from '@/core/text';
import { writePercent } from '@/journeys/amounts/writePercent';
import { daysAfter } from '../../shared/days';
import type { Instructions } from '../operations';

interface InstructionLine {
  title: string;
  /**
   * The name of the screen that edits this line.
   */
  editor: 'InstructionInterestRate' | 'InstructionTicket' | 'InstructionDiscount' | 'InstructionProtest';
  text: string;
  testID?: string;
  /** Set if a changed due date has made the instruction invalid. */
  problem?: string;
}

/**
 * Drops 0, undefined and empty texts, joins the rest with line breaks, and falls back to `none` if
 * nothing is left. This is why the callers can write `value && text`.
 */
const either = (texts: (string | 0 | undefined)[], none: string) => texts.filter(Boolean).join('\n') || none;

/** What happens if nobody pays. Unlike the words for a new slip, these are still true after that day. */
export const afterDue = ({ quantidadeDiaProtesto: protest, quantidadeDiaNegativacao: negativation }: Instructions) =>
  either(
    [
      protest && `Protesto ${protest} dias após o vencimento`,
      negativation && `Negativação ${negativation} dias após o vencimento`,
    ],
    'Sem protesto/negativação',
  );

/** Describes a slip's instructions. */
export function instructionLines(given: Instructions, due: string): InstructionLine[] {
  const { valorJuroMoraTitulo: perDay, percentualJuroMoraTitulo: perMonth, quantidadeDiaProtesto: protestDays } = given;
  const { valorMultaTituloCobranca: fine, percentualMultaTitulo: fineShare, quantidadeDiaNegativacao: negativationDays } = given;
  const { valorDescontoTitulo: discount, percentualDescontoTitulo: discountShare, dataDescontoTitulo: discountDate } = given;
  // Counted from the due date passed in, so it changes when that date does. With the due date on
  // the 10th and the fine from the 13th it is 3, and the text ends in " após 3 dia(s)".
  const ticketDays = daysAfter(due, given.dataMultaTitulo);
  // Empty without a day count. A fine that is set then gets a `problem` below.
  const after = ticketDays ? ` após ${ticketDays} dia(s)` : '';
  // Built even without a discount, but it reaches the screen only behind a discount that is set.
  const until = ` até ${withSlashes(discountDate)}`;
  // The discount's check runs the other way from the fine's: a fine needs a date after the due
  // date, while a discount date after it is the problem.
  return [
    {
      title: 'Juros',
      editor: 'InstructionInterestRate',
      text: either([perDay && `${inReais(perDay)} ao dia`, perMonth && `${writePercent(perMonth)} ao mês`], 'Sem juros'),
    },
    {
      title: 'Multa',
      testID: 'itemMulta',
      editor: 'InstructionTicket',
      text: either([fine && inReais(fine) + after, fineShare && writePercent(fineShare) + after], 'Sem multa'),
      problem: (fine || fineShare) && !ticketDays ? 'Informe após quantos dias vale a multa' : undefined,
    },
    {
      title: 'Desconto',
      editor: 'InstructionDiscount',
      text: either([discount && inReais(discount) + until, discountShare && writePercent(discountShare) + until], 'Sem desconto'),
      problem:
        (discount || discountShare) && daysAfter(due, discountDate) ? 'O desconto não pode passar do vencimento' : undefined,
    },
    {
      title: 'Protesto ou Negativação',
      editor: 'InstructionProtest',
      text: either(
        [protestDays && `${protestDays} dias para protesto`, negativationDays && `${negativationDays} dias para negativação`],
        'Sem protesto/negativação',
      ),
    },
  ];
}
