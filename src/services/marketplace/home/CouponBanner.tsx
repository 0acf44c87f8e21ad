/*
 * Draws the card on the marketplace home that invites customers to see their coupons. It loads
 * nothing itself: the button hands the navigation of the home to showAsCustomer together with the
 * name of the coupon list.
 */
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useIsNarrow } from '@/design-system/narrow';
import type { WidgetViewProps } from '@/journeys/widget';
import { showAsCustomer } from '../shared/ways';

export function CouponBanner({ navigation }: WidgetViewProps<null>) {
  // On narrow screens the picture is left out, so that the title and the text get the full width
  // of the row. The button stands below the row and is there at either width.
  const isNarrow = useIsNarrow();
  return (
    <Card>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <View style={{ flex: 1, gap: 4 }}>
          <Title size="small">Resgate seu cupom</Title>
          <Paragraph>Frete grátis, cashback e descontos para você aplicar na sua compra.</Paragraph>
        </View>
        {!isNarrow && <Illustration illustration="empty-state-coupons" style={{ width: 88, height: 88 }} />}
      </View>
      <Button
        label="VER MEUS CUPONS"
        kind="secondary"
        size="small"
        onPress={() => showAsCustomer(navigation, 'CouponListScreen')}
        style={{ alignSelf: 'flex-end', marginTop: 12 }}
      />
    </Card>
  );
}
