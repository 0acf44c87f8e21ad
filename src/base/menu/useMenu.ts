import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { findMenu } from './operations';
import { filterIosMenuItens } from './tree/filterIosMenuItens';

const queryKey = ['menu'];

export const fetchMenuData = async () => filterIosMenuItens(await findMenu());

/** The bank's menu for this customer. All who show or search it share it. */
export const useMenu = () => useQuery({ queryKey, queryFn: fetchMenuData }, queryClient);

export const reloadMenu = () => void queryClient.invalidateQueries({ queryKey });
