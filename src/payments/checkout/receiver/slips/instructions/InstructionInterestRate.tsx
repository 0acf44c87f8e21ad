/*
 * Connects the interest fields of a slip to `AmountOrShare`. Both are saved together, with 0 for
 * the one that wasn't chosen, so a former choice doesn't survive beside the new one.
 */
import { AmountOrShare } from './AmountOrShare';
import { type EditorProps, saveInstruction } from './editor';

export default function InstructionInterestRate(props: EditorProps) {
  const { billValue, interestRateValue, interestRatePercentage } = props.route.params;
  return (
    <AmountOrShare
      title="Juros"
      labels={{ none: 'Sem juros', amount: 'Um valor ao dia', share: 'Um percentual ao mês' }}
      amount={interestRateValue}
      share={interestRatePercentage}
      billValue={billValue}
      onSave={(valorJuroMoraTitulo, percentualJuroMoraTitulo) =>
        void saveInstruction(props, { valorJuroMoraTitulo, percentualJuroMoraTitulo })
      }
    />
  );
}
