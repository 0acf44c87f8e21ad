/*
 * Lists orders as rows with their side, number of shares, day and state, and opens the details of
 * the one that is pressed. A missing day or state is dropped together with its dot.
 */
import type { Navigation } from '@/core/navigation';
import { StockRows, writeShares } from '../shared/StockRows';
import type { StockOrder } from './operations';
import { dayOf, sideOf, stateOf } from './orders';

export const OrderRows = ({ navigation, title, orders }: { navigation: Navigation; title?: string; orders: StockOrder[] }) => (
  <StockRows
    title={title}
    stocks={orders}
    describe={(order) => ({
      description: `${sideOf(order)} de ${writeShares(order.quantidade)}\n${[dayOf(order), stateOf(order)].filter(Boolean).join(' · ')}`,
    })}
    onPress={(order) => navigation.push('OrderDetailScreen', { order })}
  />
);
