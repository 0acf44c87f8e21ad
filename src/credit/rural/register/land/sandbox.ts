/*
 * Supplies the sandbox's registered land: farmers get two sample properties, and other customers
 * an empty list.
 */
import type { Customer } from '@/sandbox';

/** A mapped plot. Areas are in hectares. */
interface Plot {
  code: number;
  name: string;
  area: number;
  /** The part that can't be farmed. */
  fallow: number;
  description: string;
}

export interface Property {
  code: number;
  name: string;
  city: { name: string; uf: string; ibge: number; kov: number };
  area: number;
  animals: number;
  plots: Plot[];
}

const CITY = { name: 'Rio Verde', uf: 'GO', ibge: 5_218_805, kov: 9_571 };

/**
 * The sample proposals refer to code 7001, so it has to stay. Its plots cover 112,5 of its 120
 * hectares. The second property has none, which is the case of land that hasn't been mapped.
 */
const ofSebastiao: Property[] = [
  {
    code: 7001,
    name: 'Fazenda Boa Esperança',
    city: CITY,
    area: 120,
    animals: 180,
    plots: [
      { code: 1, name: 'Talhão da Serra', area: 64.5, fallow: 2.5, description: 'Latossolo, com acesso pela estrada' },
      { code: 2, name: 'Talhão do Açude', area: 48, fallow: 0, description: 'Irrigado por pivô' },
    ],
  },
  { code: 7002, name: 'Sítio Três Irmãos', city: CITY, area: 35.5, animals: 42, plots: [] },
];

/** The customer's registered land. */
export const propertiesOf = ({ records, isFarmer }: Customer) =>
  records('rural properties', (): Property[] => (isFarmer ? ofSebastiao : []));
