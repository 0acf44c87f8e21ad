import { useState } from 'react';
import { Money, writeMoney } from '@/core/text';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { Message } from '@/journeys/pages/Message';
import { type LimitPlace, updateAdditionalLimits } from './actions';
import { checkLimit, nameAdditional, useAdditionalLimits } from './limits';
import type { AdditionalCardLimit } from './operations';
import { type LimitScreenProps, WithLimits } from './WithLimits';

const TITLE = 'Limite dos adicionais';

export default function AdditionalLimit(props: LimitScreenProps) {
  return (
    <WithLimits {...props} title={TITLE}>
      {(place) => <Additional {...place} />}
    </WithLimits>
  );
}

function Additional(place: LimitPlace) {
  const query = useAdditionalLimits(place.card);
  if (query.data) return <Form place={place} loaded={query.data} />;
  return <LoadingScreen query={query} title={TITLE} />;
}

function Form({ place, loaded }: { place: LimitPlace; loaded: AdditionalCardLimit[] }) {
  const { present } = place.limits;
  const [list, setList] = useState(loaded);
  const [before] = useState(loaded);
  if (list.length === 0) {
    return (
      <ScreenContainer header={TITLE}>
        <Message
          iconName="credit-card-add"
          title="Você ainda não tem cartão adicional"
          text="Quando pedir um, você escolhe aqui quanto ele pode gastar."
          action={{ label: 'Pedir adicional', opens: 'AdditionalCardsCenter' }}
        />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer header={TITLE} footer={<Button label="Salvar limites" onPressFormBehavior="submit" />}>
      <Title>Quanto cada um pode gastar?</Title>
      <Paragraph>{`Os gastos dos adicionais saem do seu limite${present === undefined ? '' : ` de ${writeMoney(present)}`}.`}</Paragraph>
      <ScreenForm onSubmit={() => updateAdditionalLimits(place, list)}>
        {list.map((item, index) => (
          <MoneyField
            key={item.quatroUltimosDigitosCartao}
            name={item.quatroUltimosDigitosCartao}
            label={nameAdditional(item)}
            // What the bank has set itself may be zero, or more than the account's limit by now.
            customValidation={() =>
              item.valorLimite === before[index].valorLimite ? undefined : checkLimit(Money.cents(item.valorLimite), present)
            }
            value={item.valorLimite}
            onChange={({ value }) => setList(list.map((each, at) => (at === index ? { ...each, valorLimite: value } : each)))}
          />
        ))}
      </ScreenForm>
    </ScreenContainer>
  );
}
