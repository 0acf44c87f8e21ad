/*
 * Runs the shared walk through the homes for companies alone.
 */
import { walkHomesOf } from '../steps/walkHome';

walkHomesOf(['company']);
