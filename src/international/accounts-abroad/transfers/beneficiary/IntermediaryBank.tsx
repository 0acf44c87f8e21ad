/*
 * Looks up the intermediary bank for a currency and a beneficiary's bank, and shows its SWIFT code
 * as a detail.
 */
import { useAnswer } from '@/core/query';
import { Details } from '@/journeys/pages/Details';
import { useRotulos } from '../../frame/store';
import { getBancoIntermediario } from '../operations';

/** The intermediary bank for the transfer, if there is one. */
export function IntermediaryBank({ currency, bank }: { currency: string; bank: string }) {
  const rotulos = useRotulos();
  const { data } = useAnswer(getBancoIntermediario, { moeda: currency, banco: bank });
  // Nothing is drawn while loading, after a failure or without a SWIFT code, so the details around
  // it aren't held up.
  if (!data?.textoSwiftBancoIntermediario) return null;
  // Without a bank name, the code is labelled "SWIFT" instead.
  const { nomeBancoIntermediario: label = 'SWIFT', textoSwiftBancoIntermediario: value } = data;
  return <Details title={rotulos.textoBancoIntermediario} details={[{ label, value }]} />;
}
