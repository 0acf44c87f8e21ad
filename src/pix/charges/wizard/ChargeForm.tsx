/*
 * Asks for the basics of a normal charge and hands them to onSubmit in one object. The typed
 * answers live in useAnswers, while the switch for the amount is a state of its own and is applied
 * only on submitting. When an existing charge is being changed, some fields are locked.
 */
import { useEffect, useState } from 'react';
import { Switch } from '@/design-system/components/choice/Switch';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Title } from '@/design-system/components/text/Title';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import type { PixRequestParams } from './draft';
import { explainQrCode, explainQrCodeOnce } from './explanations';
import { type FormProps, IdentificationField, NameField, PixAccountPicker, useAnswers } from './fields';

/** Fields for a normal charge: description, amount and receiving key. */
export function ChargeForm(props: FormProps) {
  const { draft, keys, onSubmit } = props;
  const [answers, change] = useAnswers(props);
  const isLocked = draft.originalTransaction !== undefined;
  // A new charge starts with the amount switched on. An existing one follows its draft: 10_000
  // shows the field, 0 hides it, and an amount that is missing shows it too, so that it gets asked
  // for.
  const [shouldDefineValue, defineValue] = useState(!isLocked || draft.value !== 0);
  // The braces-free arrow would return a promise, but an effect may return only a cleanup function
  // or nothing, hence the void.
  useEffect(() => void explainQrCodeOnce(), []);

  // Replaces the answers on submitting if the switch is off, because the hidden fields keep what
  // was entered: 5000 typed before still goes out as 0. A new charge then takes several payments,
  // while an existing one keeps its kind.
  const withoutValue: Partial<PixRequestParams> = { value: 0, isSinglePayment: isLocked && draft.isSinglePayment };
  const { name, value, key, isSinglePayment, conciliationCode } = answers;
  return (
    <ScreenForm
      onSubmit={() => onSubmit({ name, value, key, isSinglePayment, conciliationCode, ...(!shouldDefineValue && withoutValue) })}
    >
      <Title>Primeiro você pode informar o valor e onde quer receber.</Title>
      <NameField value={name} onChange={(text) => change({ name: text })} />
      <Switch
        name="DefineValue"
        label="Definir valor?"
        description="Você pode deixar o pagador definir o valor no momento do pagamento."
        disabled={isLocked}
        value={shouldDefineValue}
        onValueChange={defineValue}
      />
      {shouldDefineValue && (
        <>
          <CentsField
            name="value"
            label="Valor"
            missing="Preencha o valor"
            cents={value}
            onChange={(cents) => change({ value: cents })}
          />
          <Switch
            name="singlePayment"
            label="Receber um pagamento único?"
            description="O QR Code será válido para receber somente um pagamento."
            disabled={isLocked}
            value={isSinglePayment}
            onValueChange={(isSingle) => change({ isSinglePayment: isSingle })}
          />
        </>
      )}
      <PixAccountPicker draft={draft} keys={keys} value={key} onChange={(chosen) => change({ key: chosen })} />
      <IdentificationField disabled={isLocked} value={conciliationCode} onChange={(text) => change({ conciliationCode: text })} />
      <LinkNavigation label="O que é um QR Code?" onPress={explainQrCode} />
    </ScreenForm>
  );
}
