/*
 * Walks the menus of the kinds of customer in ADULTS.
 */
import { ADULTS, walkMenusOf } from './walkMenu';

walkMenusOf(ADULTS);
