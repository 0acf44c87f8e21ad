/*
 * Runs the shared served step with the personal items sale as its start.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import ServedStep from '../../quote/served/ServedStep';
import { itemsQuoteSale } from './product';

const ItemsQuoteScreen = (props: FlowProps) => <ServedStep {...props} start={{ sale: itemsQuoteSale }} />;
export default ItemsQuoteScreen;
