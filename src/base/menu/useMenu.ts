import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { findMenu } from './operations';
import { filterIosMenuItens } from './tree/filterIosMenuItens';

const queryKey = ['menu'];

export const fetchMenuData = async () => filterIosMenuItens(await findMenu());

/** The customer's menu. It is loaded once for all screens that need it. */
export const useMenu = () => useQuery({ queryKey, queryFn: fetchMenuData }, queryClient);

export const reloadMenu = () => void queryClient.invalidateQueries({ queryKey });
