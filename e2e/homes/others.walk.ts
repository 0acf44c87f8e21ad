/*
 * Runs the shared home walk for visitors without an account and customers abroad.
 */
import { walkHomesOf } from '../steps/walkHome';

walkHomesOf(['no account', 'abroad']);
