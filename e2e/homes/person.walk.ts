/*
 * Runs the shared walk through the homes for the `person` kind.
 */
import { walkHomesOf } from '../steps/walkHome';

walkHomesOf(['person']);
