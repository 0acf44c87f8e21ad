/*
 * Shows one form for two kinds of cash codes: change asks for the price of the purchase and the
 * change, a withdrawal only for its amount. The answers are kept in useAnswers, each field reports
 * its part through change, and the whole set goes to onSubmit.
 */
import type { Cents } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Switch } from '@/design-system/components/choice/Switch';
import { Title } from '@/design-system/components/text/Title';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { isChange } from '../charge';
import { AGENT_TYPE } from './draft';
import { type FormProps, IdentificationField, NameField, PixAccountPicker, useAnswers } from './fields';

/**
 * The ids are what ends up in withdrawalAgentType, so they must remain values of AGENT_TYPE; the
 * labels are free to change.
 */
const agents = [
  { id: AGENT_TYPE.SHOP, label: 'Estabelecimento comercial' },
  { id: AGENT_TYPE.OTHER, label: 'Outra empresa ou correspondente' },
];

/** Creates a code for getting cash at a shop, as change or as a withdrawal. */
export function CashForm(props: FormProps) {
  const { draft, keys, onSubmit } = props;
  const [answers, change] = useAnswers(props);
  // Shared by both kinds, as only one of the two amount fields is ever on the screen. For a
  // purchase it gets a message for the missing amount, for a withdrawal it may stay empty.
  const value = { name: 'value', cents: answers.value, onChange: (cents: Cents) => change({ value: cents }) };
  const hint = 'Em branco, quem paga escolhe';
  // The switch for altering the amount appears only above 0: with an empty amount the payer
  // chooses anyway, so there would be nothing to ask.
  return (
    <ScreenForm onSubmit={() => onSubmit(answers)}>
      {isChange(draft) ? (
        <>
          <Title>Qual o valor da compra e do troco?</Title>
          <CentsField {...value} label="Valor da compra" missing="Preencha o valor" />
          <CentsField
            name="changeValue"
            label="Valor do troco (opcional)"
            hint={hint}
            cents={answers.changeValue}
            onChange={(changeValue) => change({ changeValue })}
          />
        </>
      ) : (
        <>
          <Title>Qual o valor do saque?</Title>
          <CentsField {...value} label="Valor do saque (opcional)" hint={hint} />
          {answers.value > 0 && (
            <Switch
              label="O valor pode ser alterado?"
              value={answers.canChangeRequestValue}
              onValueChange={(canChangeRequestValue) => change({ canChangeRequestValue })}
            />
          )}
        </>
      )}
      <NameField value={answers.name} onChange={(name) => change({ name })} />
      <PixAccountPicker draft={draft} keys={keys} value={answers.key} onChange={(key) => change({ key })} />
      <SelectField
        name="withdrawalAgentType"
        label="Quem entrega o dinheiro"
        optionsList={agents}
        value={answers.withdrawalAgentType}
        onSelect={(withdrawalAgentType) => change({ withdrawalAgentType })}
      />
      <IdentificationField value={answers.conciliationCode} onChange={(conciliationCode) => change({ conciliationCode })} />
    </ScreenForm>
  );
}
