/*
 * Walks the menus of the kinds of customer in ADULTS.
 */
import { ADULTS, walkMenusOf } from '../steps/walkMenu';

walkMenusOf(ADULTS);
