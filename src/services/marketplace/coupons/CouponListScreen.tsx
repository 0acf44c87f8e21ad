/*
 * Lists the marketplace coupons, and a tap on one copies its code for use in the cart. The coupons
 * come from findMarketCoupons through useAnswer. A failed query leads to MarketFailure, which can
 * ask again, and otherwise LoadedRows shows the coupons or the message for an empty list.
 */
import { DateUtil } from '@/core/date';
import { KovClipboard } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { E2EAnalytics } from '../shared/events';
import { MarketFailure } from '../shared/MarketFailure';
import { useMarketButtons } from '../shared/useMarketButtons';
import { findMarketCoupons, type MarketCoupon } from './operations';

const EVENT_CATEGORY_KEY = 'CouponListScreen';

/**
 * Changes nothing in the cart: the coupon takes effect only when the customer enters the code
 * there, which is why the toast says where to use it. The logged event doesn't contain the code.
 */
function copy({ textoCodigoCupom }: MarketCoupon) {
  KovClipboard.setString(textoCodigoCupom);
  showToast({ message: 'Código copiado. Use no carrinho.' });
  E2EAnalytics.logPage(EVENT_CATEGORY_KEY, 'CLICK', 'COPIAR_CUPOM');
}

export default function CouponListScreen({ navigation }: ScreenProps) {
  const query = useAnswer(findMarketCoupons);
  const buttons = useMarketButtons(navigation);
  // Errors are dealt with before LoadedRows, so it gets the query with `error: null`. The rows use
  // the coupon code as their key, so a code must not appear twice in the list.
  return (
    <ScreenContainer header={<NavbarHeader title="Meus cupons" rightIconButtons={buttons} />}>
      {query.error ? (
        <MarketFailure error={query.error} onRetry={() => void query.refetch()} navigation={navigation} />
      ) : (
        <LoadedRows
          query={{ ...query, error: null }}
          empty={{
            picture: <Illustration illustration="empty-state-coupons" size="small" />,
            title: 'Não há cupons disponíveis\nno momento',
            text: 'Seus cupons serão exibidos aqui quando\nestiverem disponíveis.',
          }}
        >
          {(coupon) => (
            <NavigationLine
              chevron={false}
              key={coupon.textoCodigoCupom}
              prefixIconProps={{ name: 'ui-copy' }}
              label={coupon.textoTituloCupom}
              description={describe(coupon)}
              value={coupon.textoCodigoCupom}
              accessibilityHint="Copia o código"
              onPress={() => copy(coupon)}
            />
          )}
        </LoadedRows>
      )}
    </ScreenContainer>
  );
}

/**
 * The description needs its own full stop, because the expiry day follows as a second sentence
 * starting with "Até". Without a day, the description stands alone.
 */
const describe = ({ textoDescricaoCupom, dataValidadeCupom: day }: MarketCoupon) =>
  `${textoDescricaoCupom}${day ? ` Até ${DateUtil.format(day)}.` : ''}`;
