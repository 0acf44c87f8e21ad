import { refuse } from '@/sandbox';

/** Something that the sandbox bank finances. Amounts are in cents per hectare or animal. */
export interface Item {
  code: number;
  name: string;
  isLivestock?: boolean;
  /** The yields that the bank expects, lowest first. */
  yields: number[];
  yieldUnit: string;
  /** The planting dates depend on the climate risk. */
  isZoned?: boolean;
  /** The first and last months for planting and harvesting. 1 is January. */
  planting?: [number, number];
  harvest?: [number, number];
  /** The bank only finances it with the public crop insurance. */
  needsProagro?: boolean;
  /** The customer can't change the bank's budget. */
  hasFixedBudget?: boolean;
  /** The cost of each phase: goods, then services. */
  phases: Record<string, [number, number]>;
}

const crops = (sowing: [number, number], care: [number, number], harvest: [number, number]) => ({
  'Preparo e plantio': sowing,
  'Tratos culturais': care,
  Colheita: harvest,
});

export const items: Item[] = [
  {
    code: 101,
    name: 'Soja',
    yields: [52, 58, 64],
    yieldUnit: 'sc/ha',
    isZoned: true,
    planting: [10, 12],
    harvest: [2, 4],
    phases: crops([148_000, 32_050], [121_990, 41_000], [0, 38_500]),
  },
  {
    code: 102,
    name: 'Milho',
    yields: [96, 110, 110, 125],
    yieldUnit: 'sc/ha',
    isZoned: true,
    planting: [1, 3],
    harvest: [6, 8],
    phases: crops([176_400, 35_000], [98_700, 28_900], [0, 42_000]),
  },
  {
    code: 103,
    name: 'Café arábica',
    yields: [28, 34],
    yieldUnit: 'sc/ha',
    planting: [11, 2],
    harvest: [5, 9],
    phases: crops([310_000, 84_000], [465_500, 132_000], [24_000, 518_000]),
  },
  {
    code: 104,
    name: 'Hortaliças',
    yields: [18, 24],
    yieldUnit: 't/ha',
    hasFixedBudget: true,
    phases: crops([620_000, 210_000], [380_000, 245_000], [90_000, 330_000]),
  },
  {
    code: 105,
    name: 'Trigo',
    yields: [45, 52],
    yieldUnit: 'sc/ha',
    isZoned: true,
    planting: [4, 6],
    harvest: [9, 11],
    needsProagro: true,
    phases: crops([132_000, 30_000], [87_500, 26_000], [0, 36_000]),
  },
  {
    code: 201,
    name: 'Bovinos de leite',
    isLivestock: true,
    yields: [14, 19, 24],
    yieldUnit: 'litros/dia',
    phases: { Alimentação: [268_000, 0], 'Sanidade e manejo': [46_000, 31_500] },
  },
  {
    code: 202,
    name: 'Bovinos de corte',
    isLivestock: true,
    yields: [15, 18],
    yieldUnit: 'arrobas',
    phases: { Engorda: [184_000, 22_000] },
  },
];

export const unitOf = ({ isLivestock }: Item) => (isLivestock ? 'cabeças' : 'ha');

export function findItem(code: number): Item {
  const found = items.find((item) => item.code === Number(code));
  if (!found) throw refuse(404, 'Item financiável não encontrado');
  return found;
}
