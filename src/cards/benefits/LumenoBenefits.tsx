/*
 * Brings together what a card costs and what it offers: its annuity, the benefits included and the
 * promotions. `WithCard` supplies the card, and each part below loads its own data, so the annuity
 * and the benefits don't wait for each other. The link to a brand's promotion page depends on
 * `siglaMarca`.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { CardBrand } from '../codes';
import { CardLine } from '../pages';
import { WebPageLine } from '../pages/WebPageLine';
import { type Card, type CardParams, WithCard } from '../store';
import { AnnuityZero } from './AnnuityZero';
import { useBenefits } from './queries';
import { useCoupon } from './useCoupon';

/** The card's fees and benefits. */
export default ({ navigation, route }: ScreenProps<CardParams>) => (
  <ScreenContainer header="Benefícios e anuidade">
    <WithCard params={route.params}>
      {(card) => (
        <>
          <CardRows>
            <CardLine card={card} />
          </CardRows>
          <AnnuityZero card={card} />
          <Included card={card} navigation={navigation} />
          <CardRows title="Promoções">
            <NavigationLine
              label="Meus cupons"
              prefixIconProps={{ name: 'percent-box' }}
              onPress={() => navigation.navigate('CardBenefitsScreen')}
            />
            {card.siglaMarca === CardBrand.VISA && <WebPageLine page="VISA_PROMOTION" navigation={navigation} />}
          </CardRows>
        </>
      )}
    </WithCard>
  </ScreenContainer>
);

/**
 * A component of its own because `useBenefits` needs the card, and hooks can't be called in the
 * function that is given to `WithCard`.
 */
function Included({ card, navigation }: { card: Card; navigation: Navigation }) {
  // Called once here, as a hook may not run inside the list. The function it returns then makes
  // the press handler for each benefit.
  const couponOf = useCoupon(navigation);
  return (
    <LoadedRows title="Vem com o cartão" query={useBenefits(card)} what="os benefícios deste cartão">
      {(benefit) => (
        <NavigationLine
          key={benefit.codigoBeneficio}
          label={benefit.nomeBeneficio}
          description={benefit.textoDescricaoBeneficio}
          prefixIconProps={{ name: 'rewards-gift' }}
          onPress={couponOf(benefit)}
        />
      )}
    </LoadedRows>
  );
}
