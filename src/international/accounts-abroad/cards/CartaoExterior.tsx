import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { useIdCliente, useRotulos } from '../frame/store';
import { ActivateCard } from './ActivateCard';
import { CardStatusSwitch } from './CardStatusSwitch';
import { getCardAccounts } from './operations';
import { CardStatement } from './statement/CardStatement';
import { isActivated, shownDigits } from './status';

/** One card with its purchases. It can be activated and blocked here. */
export default function CartaoExterior({ navigation, route: { params } }: ScreenProps<{ referenceId: string }>) {
  const rotulos = useRotulos();
  const cards = useAnswer(getCardAccounts, { customerId: useIdCliente() });
  const card = cards.data?.find(({ referenceId }) => referenceId === params.referenceId);
  return (
    <AbroadScreen title={card ? `${card.nomeProduto} ${shownDigits(card)}`.trim() : rotulos.cartoes} withoutHorizontalPadding>
      <LoadedAbroad query={{ ...cards, data: card }}>
        {(known) => (
          <>
            {!isActivated(known) && <ActivateCard card={known} />}
            {known.situacao !== 'PENDENTE' && (
              <>
                <CardStatement card={known} navigation={navigation} />
                <CardStatusSwitch card={known} />
              </>
            )}
          </>
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
