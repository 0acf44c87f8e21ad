/*
 * Runs the shared walk through the homes for the `youth` kind.
 */
import { walkHomesOf } from '../steps/walkHome';

walkHomesOf(['youth']);
