/*
 * Opens the shared served step with the accident sale as its starting point.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import ServedStep from '../quote/served/ServedStep';
import { accidentSale } from './product';

const AccidentQuoteScreen = (props: FlowProps) => <ServedStep {...props} start={{ sale: accidentSale }} />;
export default AccidentQuoteScreen;
