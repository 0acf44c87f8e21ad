/**
 * The last digits of every sample customer's first card. This is in a separate file because the phone's messages mention it too,
 * and they shouldn't import the bank.
 */
export const FIRST_CARD_ENDING = '4821';

/** The manufacturer's category (1: cars, 2: motorcycles), and the price of each model when new, in reais. */
export const VEHICLE_MAKERS: { name: string; category: string; models: Record<string, number> }[] = [
  { name: 'Aurora', category: '1', models: { 'Brisa 1.0': 78_000, 'Serra 1.6': 112_000, 'Pampa 4x4': 340_000 } },
  { name: 'Tavira', category: '1', models: { 'Lume Elétrico': 149_000 } },
  { name: 'Corisco', category: '2', models: { 'City 160': 18_000, 'Trilha 300': 29_000 } },
  { name: 'Araguá', category: '1', models: { 'Lírio 1.0': 69_000, 'Lírio 1.3 Automático': 84_000 } },
  { name: 'Mirante', category: '1', models: { 'Colina 2.0': 158_000 } },
];

/** What a vehicle is worth that cost `price` when it was made, `age` years ago. */
export const worthOf = (price: number, age: number) => Math.round((price * Math.max(100 - 6 * age, 20)) / 100);
