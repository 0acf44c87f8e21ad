/*
 * Asks how much of a fund to redeem and has the bank check it before the flow goes on. The
 * position decides what is shown: a message if nothing is available, otherwise the form with the
 * available amount as its limit. The typed amount and the bank's request both go into the draft,
 * where the next screens read them.
 */
import { useState } from 'react';
import { Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { NOTHING_YET, RedeemedAmount } from '../../order/RedeemedAmount';
import { type OfFund, validateRedemptionFund } from '../operations';
import { usePosition } from '../queries';
import { fundRedemptionFlow, type Redemption } from './flow';

export default function RedemptionFund(props: FlowProps<Pick<Redemption, 'fund'> & { fundItem?: OfFund }>) {
  // Only the fund is taken from the params, so `fundItem` and an earlier amount or request don't
  // enter the draft.
  const { draft, next } = useFlow(fundRedemptionFlow, props, ({ fund }) => ({ fund }));
  const { codigoFundo, nomeReduzidoFundo: header } = draft.fund;
  const position = usePosition(codigoFundo);
  const [redeemed, setRedeemed] = useState(NOTHING_YET);

  async function goOn() {
    // The field works in cents but the bank expects reais, so 12345 cents are sent as 123.45. 'S'
    // asks for everything, in which case the bank settles the exact value.
    const body = { codigoFundo, valor: Money.reais(redeemed.amount), indicadorResgateTotal: redeemed.isAll ? 'S' : 'N' } as const;
    const request = await run(() => validateRedemptionFund(body));
    // A failed check gives no request, and the customer stays here with the amount still filled
    // in.
    if (request) await next({ amount: redeemed.amount, request });
  }

  // Strictly zero: while the position is loading or has failed this is undefined, and `Loaded`
  // below deals with that.
  if (position.data?.available === 0) {
    const text =
      'Resgate pelo objetivo o que está guardado nele. O que garante um empréstimo fica livre quando você termina de pagar.';
    return (
      <ScreenContainer header={header}>
        <Message iconName="ui-clock" title="Nada para resgatar agora" text={text} />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer header={header} footer={position.data && <Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={goOn}>
        <Title size="large">Quanto você quer resgatar?</Title>
        <Loaded query={position}>
          {({ total, available }) => (
            <>
              <RedeemedAmount available={available} value={redeemed} onChange={setRedeemed} />
              {available < total && <Note>O que está em um objetivo ou garante um empréstimo não pode ser resgatado aqui.</Note>}
            </>
          )}
        </Loaded>
      </ScreenForm>
    </ScreenContainer>
  );
}
