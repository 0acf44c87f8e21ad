import { reloadAnswer, useAnswer } from '@/core/query';
import { findMenu } from './operations';
import { filterIosMenuItens } from './tree/filterIosMenuItens';

export const fetchMenuData = async () => filterIosMenuItens(await findMenu());

/** The customer's menu. It is loaded once for all screens that need it. */
export const useMenu = () => useAnswer(fetchMenuData);

/** The menu shows the error. */
export const reloadMenu = () => void reloadAnswer(fetchMenuData).catch(() => {});
