/*
 * Shows one unfinished request as a card with the product, the progress so far and a button to
 * continue. It keeps no state: the counts come from the loaded ProductCard, and a press is handed
 * to onSelect. The product name is also the button's accessibility hint, because several cards can
 * carry the same button label.
 */
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { createStyles, useStyles } from '@/design-system/theme';
import type { ProductCard } from './load';

export function OnboardingProductCard({
  productName,
  iconName,
  stepsDone,
  stepsTodo,
  onSelect,
}: ProductCard & { onSelect(): void }) {
  const styles = useStyles(ProductCardStyles);
  // With 3 steps done and 1 to do, the total is 4, the bar stands at 75 and its label reads "3 de
  // 4". A total of 0 leaves the bar out, which also avoids dividing by zero.
  const steps = stepsDone + stepsTodo;
  return (
    <Card contentStyle={styles.card}>
      <View style={styles.product}>
        <Icon name={bankIcon(iconName, 'bank')} color={styles.iconColor} />
        <Title size="small" preventOverflow>
          {productName}
        </Title>
      </View>
      {steps > 0 && (
        <ProgressBar
          still
          value={(100 * stepsDone) / steps}
          description="Etapas concluídas"
          valueLabel={`${stepsDone} de ${steps}`}
        />
      )}
      <Button label="Continuar pedido" accessibilityHint={productName} onPress={onSelect} />
    </Card>
  );
}

const ProductCardStyles = createStyles((tokens) => ({
  card: { gap: tokens.SizeSpaceRegular },
  product: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular },
  iconColor: tokens.ColorIconHighlight,
}));
