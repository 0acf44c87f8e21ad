/*
 * Shows the overdraft limit with its use and interest, and lets the customer choose another on a
 * slider. The chosen value is checked against the loaded limits, signed, sent and then passed to
 * the result screen. If these limits allow no slider, a note replaces it and the button is left
 * out. The values here are in reais; the signing title converts one to cents.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { alertError } from '@/journeys/task/run';
import { KovSlider } from '@/ui-kit/form/KovSlider';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { monthly } from '../shared/figures';
import { checkLimit, findStep, getSliderInfo, hasTaken, isPending, USUAL_STEP } from './limit';
import { changeOverdraftLimit, consultOverdraftLimit, type OverdraftData } from './operations';
import { useLimits } from './useLimits';

export default function OverdraftLimit({ navigation }: ScreenProps) {
  const query = useLimits(navigation);
  // The slider uses the usual step until the bank's step has arrived.
  const { data: stepMultiple = USUAL_STEP } = useAnswer(findStep);
  // Undefined until the customer has moved the slider for the first time.
  const [userSelectedValue, setUserSelectedValue] = useState<number>();
  const { data } = query;
  const slider = data && getSliderInfo(data);

  async function change(limits: OverdraftData) {
    // With an untouched slider, the current limit goes to the check.
    const valorLimite = userSelectedValue ?? limits.valorLimiteAtual;
    const problem = checkLimit(valorLimite, limits);
    if (problem) return alertError(problem);
    const done = await sign({
      title: { does: 'change the limit to', amount: Money.cents(valorLimite) },
      repeatable: true,
      // The limits from before the change, for comparison in lookUp. Not having them doesn't stop
      // the signing.
      prepare: () => optional(consultOverdraftLimit()),
      send: (password) => changeOverdraftLimit({ valorLimite }, password),
      // Reads the limits again to find out whether the change got through; undefined means that
      // this can't be confirmed.
      async lookUp(before) {
        const now = await consultOverdraftLimit();
        return hasTaken(now, valorLimite, before) ? now : undefined;
      },
    });
    // Without a result the customer stays here, with the chosen value kept.
    if (!done) return;
    // Takes the place of this screen, so going back from the result doesn't return to the old
    // limits.
    navigation.replace('OverdraftLimitChanged', {
      limit: valorLimite,
      isPending: isPending(done.answer, valorLimite),
      why: done.answer.textoMensagem,
    });
  }

  return (
    <ScreenContainer
      header="Cheque especial"
      footer={slider && <Button label="Alterar limite" onPress={() => void change(data)} />}
    >
      <Loaded shape="amount" query={query} alert={{ title: 'Hmm...', leave: navigation.goBack }}>
        {(limits) => (
          <>
            <AmountHead amount={inReais(limits.valorLimiteAtual)} text="é o seu limite atual" />
            {slider ? (
              <KovSlider
                {...slider}
                expanded
                mode="money"
                formID="sliderValue"
                step={stepMultiple}
                trackColor={KovColors.KovBlue}
                labelColor={KovColors.KovBlue}
                thumbColor={KovColors.KovYellow}
                style={withoutMargins}
                onSlidingComplete={setUserSelectedValue}
              />
            ) : (
              <Note>{limits.textoMensagem ?? 'Seu limite não pode ser alterado agora.'}</Note>
            )}
            <Details
              details={[
                ...fact('Em uso', inReais(limits.valorLimiteUtilizado)),
                ...fact('Limite máximo', slider && inReais(slider.maximumValue)),
                ...fact('Juros', monthly(limits.percentualJuroMensal)),
              ]}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Outside the component, so the slider gets the same object at each render.
 */
const withoutMargins = { marginHorizontal: 0 };
