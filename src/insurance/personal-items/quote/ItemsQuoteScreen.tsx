import type { FlowProps } from '@/journeys/flow/flow';
import ServedStep from '../../quote/served/ServedStep';
import { itemsQuoteSale } from './product';

const start = { sale: itemsQuoteSale, draftOf: () => ({}) };

const ItemsQuoteScreen = (props: FlowProps) => <ServedStep {...props} start={start} />;
export default ItemsQuoteScreen;
