/*
 * Walks the menu of the company kind of customer only.
 */
import { walkMenusOf } from '../steps/walkMenu';

walkMenusOf(['company']);
