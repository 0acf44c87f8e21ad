import type { FlowProps } from '@/journeys/flow/flow';
import ServedStep from '../quote/served/ServedStep';
import { accidentSale } from './product';

const start = { sale: accidentSale, draftOf: () => ({}) };

const AccidentQuoteScreen = (props: FlowProps) => <ServedStep {...props} start={start} />;
export default AccidentQuoteScreen;
