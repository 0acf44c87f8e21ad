import { press, see } from '@/journeys/flow/testing';

export async function goOnTo(text: string | RegExp) {
  await press(/^Avançar$/i);
  await see(text);
}
