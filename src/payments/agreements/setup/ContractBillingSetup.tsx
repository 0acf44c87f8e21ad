/*
 * Asks for the name and address on the company's slips and for three late-payment values, then
 * saves them and moves the contract flow on. One query brings the name list, the address list and
 * the last proposal, and the fields start from what that proposal holds. Name and address live in
 * this component's state, whereas the three late values reach `save` through the form, under the
 * names of their fields. Each `LateField` keeps only its typed text and takes formatting and
 * limits from the billing rules.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { onlyDigits, readAmount, writeDecimal } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import type { Values } from '@/design-system/form';
import { keyboards } from '@/design-system/masks';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { contractFlow, saveSettings } from '../journey';
import type { Proposal, Version } from '../operations';
import { errorOf, formatRate, type LateRule } from './billing-rules';
import { loadBillingOptions } from './options';
import { SetupFrame } from './SetupFrame';

export default function ContractBillingSetup(props: FlowProps) {
  const { draft, next } = useFlow(contractFlow, props);
  const { version } = draft;
  const query = useAnswer(loadBillingOptions, version);
  const [chosenName, chooseName] = useState<string>();
  const [chosenAddress, chooseAddress] = useState<string>();
  // The user's choice wins over the one from the last proposal. The name stays undefined while the
  // query is loading, and also if the saved name is not among the loaded options.
  const name = chosenName ?? query.data?.names.chosen;
  const address = chosenAddress ?? query.data?.addresses.chosen;

  async function save(values: Values) {
    // The cast holds because each LateField uses its rule as the field name and `readAmount` as
    // its reader. A field with another name would arrive here as undefined without any type error.
    const { quantidadeDiasBoletoVencido, percentualJuros, percentualMulta } = values as unknown as Record<LateRule, number>;
    const late = { quantidadeDiasBoletoVencido, percentualJuros, percentualMulta };
    // Option ids are strings, so '7' goes back to the number 7. Without a choice the value has to
    // stay undefined, since Number(undefined) would be NaN.
    const numeroSequencialEnderecoCliente = address === undefined ? undefined : Number(address);
    const settings = { nomePersonalizado: name, numeroSequencialEnderecoCliente, ...late };
    const changes = await run(() => saveSettings(draft, settings, true));
    // Without changes from `run`, the screen stays open and keeps what was entered.
    if (changes) await next(changes);
  }

  return (
    <SetupFrame title="Cobrança" query={query} onSubmit={save}>
      {({ names, addresses, proposal }) => (
        <>
          <Title>Como serão seus boletos?</Title>
          {names.options.length > 0 && (
            <SelectField
              required
              name="name"
              label="Nome no boleto"
              optionsList={names.options}
              value={name}
              onSelect={chooseName}
            />
          )}
          {addresses.options.length > 0 && (
            <SelectField
              required
              name="address"
              label="Endereço no boleto"
              optionsList={addresses.options}
              value={address}
              onSelect={chooseAddress}
            />
          )}
          <SectionHeading>Depois do vencimento</SectionHeading>
          <LateField
            rule="quantidadeDiasBoletoVencido"
            label="Dias para receber"
            hint="De 1 a 360"
            proposal={proposal}
            version={version}
          />
          <LateField rule="percentualJuros" label="Juros (%)" hint="De 0,1% a 1,0%" proposal={proposal} version={version} />
          <LateField rule="percentualMulta" label="Multa (%)" hint="De 0,1% a 2,0%" proposal={proposal} version={version} />
        </>
      )}
    </SetupFrame>
  );
}

interface LateFieldProps {
  rule: LateRule;
  label: string;
  hint: string;
  proposal: Proposal;
  version: Version;
}

/** Validated at every key press. */
function LateField({ rule, proposal, version, ...field }: LateFieldProps) {
  const isDays = rule === 'quantidadeDiasBoletoVencido';
  const saved = proposal[rule];
  // Undefined means that the field is untouched, while an empty string means that the user has
  // cleared it. Because of `??` below, a cleared field stays empty instead of jumping back to the
  // saved value.
  const [typed, setTyped] = useState<string>();
  // Days are shown as a plain integer, rates as decimal text. A saved 0 counts as nothing saved
  // and leaves the field empty.
  const known = saved && (isDays ? String(saved) : writeDecimal(saved));
  const text = typed ?? (known || '');
  return (
    <FieldInput
      {...field}
      name={rule}
      value={text}
      maxLength={8}
      inputProps={isDays || version === 'base' ? keyboards.digits : keyboards.decimal}
      format={(keys) => (isDays ? onlyDigits(keys) : formatRate(keys, version))}
      read={readAmount}
      error={typed !== undefined && errorOf(rule, typed)}
      customValidation={() => errorOf(rule, text)}
      onChangeText={setTyped}
    />
  );
}
