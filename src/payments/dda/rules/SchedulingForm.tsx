import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Money } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { SourceLine, useSources } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { DdaTexts } from '../shared/texts';
import { type SchedulingRule, TypeRadio } from './operations';
import { CHARGE_CHOICES, type Choices, isWithinLimit, type NewRule, ON_DUE_DATE, SCHEDULING_TYPES, termsOf } from './rule';

/** The data of a new rule, or an existing rule to change. */
type Params = Pick<NewRule, 'beneficiary' | 'cpf' | 'selectedDate'> | { schedulingDetail: SchedulingRule };

export default function SchedulingForm({ navigation, route: { params } }: ScreenProps<Params>) {
  const rule = 'schedulingDetail' in params ? params.schedulingDetail : undefined;
  const { beneficiary, cpf, selectedDate } = 'schedulingDetail' in params ? params.schedulingDetail : params;
  const sources = useSources();
  const [choices, setChoices] = useState<Choices>({
    typeScheduling: rule?.typeScheduling || ON_DUE_DATE,
    typeAccount: rule?.typeAccount ?? '',
    payMoreThanOne: rule?.allowMoreCharge ?? TypeRadio.ONLY_ONE,
    maxValue: rule?.valueMaxIndicator ? rule.maxValue : '',
  });
  const change = (next: Partial<Choices>) => setChoices((former) => ({ ...former, ...next }));
  const [tooHigh, setTooHigh] = useState<string>();

  async function goOn() {
    const isAllowed = await run(() => isWithinLimit(choices.maxValue));
    if (isAllowed === false) setTooHigh(choices.maxValue);
    if (!isAllowed) return;
    if (rule) navigation.navigate('SchedulingEdit', { schedulingDetail: { ...rule, ...termsOf(choices) }, isChanged: true });
    else navigation.navigate('UntilWhenKeep', { ...choices, beneficiary, cpf, selectedDate });
  }

  return (
    <ScreenContainer header="Agendar sempre" footer={<Button label="Continuar" onPress={() => void goOn()} />}>
      <Title>{beneficiary.name}</Title>
      <MoneyField
        label="Valor máximo por boleto (opcional)"
        hint="Boletos mais caros ficam esperando por você."
        error={tooHigh === choices.maxValue ? 'Este valor passa do seu limite para pagamentos' : undefined}
        value={choices.maxValue}
        // If all digits are deleted the field shows "0,00", which means no maximum.
        onChangeText={(text) => change({ maxValue: Money.cents(text) ? text : '' })}
      />
      <RadioButtonGroup
        label="Quando pagar"
        options={SCHEDULING_TYPES}
        selectedId={choices.typeScheduling}
        onSelect={(typeScheduling) => change({ typeScheduling })}
      />
      <RadioButtonGroup
        label="Se vier mais de um boleto no mês, agendar"
        options={CHARGE_CHOICES}
        selectedId={choices.payMoreThanOne}
        onSelect={(payMoreThanOne) => change({ payMoreThanOne })}
      />
      <CardRows>
        <SourceLine
          label={DdaTexts.SELECT_PAYMENT_FORM_TEXT}
          sources={sources}
          chosen={sources.find(({ variation = '' }) => variation === choices.typeAccount)}
          onChange={({ variation = '' }) => change({ typeAccount: variation })}
        />
      </CardRows>
    </ScreenContainer>
  );
}
