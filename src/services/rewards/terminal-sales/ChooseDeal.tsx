/*
 * Asks whether the customer wants to buy or rent and how much they sell a month, the first step of
 * ordering a terminal. Both answers go into the shared draft as soon as they are picked, so the
 * submit handler just moves on without passing any values. The flow later reads the deal to decide
 * which screen of models applies.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { type TerminalDraft, terminalFlow } from './flow';
import { TerminalStep } from './TerminalStep';

/**
 * The ids are the values of valueGetMachine in the draft. A cast in onSelect hides a mismatch from
 * the compiler, so renaming one here would leave both model screens out of the flow.
 */
const deals = [
  { id: 'buy', label: 'Comprar', description: 'Você paga uma vez, e ela é sua' },
  { id: 'rent', label: 'Alugar', description: 'Você paga por mês' },
];

/**
 * The ids travel as codigoFaixaVendas in the order, so they are codes and not positions. In the
 * sandbox, '2' takes 10 reais off the monthly rent.
 */
const sales = [
  { id: '1', label: 'Até R$ 5.000,00' },
  { id: '2', label: 'De R$ 5.000,00 a R$ 20.000,00' },
  { id: '3', label: 'Mais de R$ 20.000,00' },
];

export default function ChooseDeal(props: FlowProps) {
  const { draft, change, next } = useFlow(terminalFlow, props);
  return (
    <TerminalStep
      onSubmit={() => void next()}
      toPage={1}
      title="Como você quer a maquininha?"
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <RadioButtonGroup
        name="deal"
        label="Comprar ou alugar"
        required
        options={deals}
        selectedId={draft.valueGetMachine}
        onSelect={(deal) => change({ valueGetMachine: deal as TerminalDraft['valueGetMachine'] })}
      />
      <SelectField
        name="sales"
        label="Quanto você vende por mês?"
        required
        optionsList={sales}
        value={draft.rentLinkProps?.codigoFaixaVendas}
        onSelect={(codigoFaixaVendas) => change({ rentLinkProps: { codigoFaixaVendas } })}
      />
    </TerminalStep>
  );
}
