/*
 * Shows the goods that the customer wants to finance and removes one when it is tapped. The list
 * is held by useGoods under the id of the draft, so what the search screen adds appears here.
 * While the list is empty, the footer offers the search instead of the next step, so the journey
 * can't go on without goods.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { useJourney } from '../contracting/useJourney';
import { CreditPage } from '../shared/CreditPage';
import { useGoods } from './choice';

export default function ChooseItems(props: FlowProps) {
  const { draft, next, page, show } = useJourney(props);
  const [goods, setGoods] = useGoods(draft);
  // The search is a side trip that closes itself with goBack, whereas `next` moves the journey on.
  const search = () => show('AccessibilityModalitiesSearchItemList');
  return (
    <CreditPage
      {...page}
      progress={10}
      title="O que você quer financiar?"
      text="Produtos e serviços que dão mais autonomia a pessoas com deficiência."
      footer={
        goods.length > 0 ? (
          <Button key="next" label="Continuar" onPress={() => void next()} />
        ) : (
          <Button key="search" label="Escolher item" onPress={search} />
        )
      }
    >
      <CardRows>
        {goods.map((good) => (
          <NavigationLine
            chevron={false}
            key={good.codigoBemFinanciado}
            label={good.nomeBemFinanciado}
            description="Toque para tirar da lista"
            prefixIconProps={{ name: 'ui-delete' }}
            onPress={() => setGoods(goods.filter((other) => other !== good))}
          />
        ))}
      </CardRows>
      {goods.length > 0 && <Button label="Adicionar outro item" kind="secondary" onPress={search} />}
    </CreditPage>
  );
}
