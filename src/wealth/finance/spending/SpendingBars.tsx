/*
 * Draws up to four spending categories as bars, each measured against the first item of the list.
 */
import { View } from 'react-native';
import { useReais } from '@/journeys/amounts/amounts';
import { BarRow } from '../breakdown/BarRow';
import { percentOf } from '../breakdown/ShareBar';
import type { Spending } from './spending';

const SHOWN = 4;

/** The categories with the highest spending, compared with the largest one. */
export function SpendingBars({ data, alwaysShown }: { data: Spending[]; alwaysShown?: boolean }) {
  const reais = useReais(alwaysShown);
  // `data` must be sorted with the largest first, as `loadSpending` returns it: 200, 100 and 50
  // are all measured against 200. An empty list gives no rows.
  return (
    <View style={list}>
      {data.slice(0, SHOWN).map(({ codigoGrupo, nomeGrupo, look, cents }) => (
        <BarRow key={codigoGrupo} label={nomeGrupo} look={look} amount={reais(cents)} percent={percentOf(cents, data[0].cents)} />
      ))}
    </View>
  );
}

const list = { gap: 16, marginTop: 16 };
