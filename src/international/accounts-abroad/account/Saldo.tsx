import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Title } from '@/design-system/components/text/Title';
import { AmountShape, useWaitsForNew } from '@/journeys/balances';
import { retry } from '@/journeys/task/retry';
import { useConta, useRotulos } from '../frame/store';
import { useAmounts } from '../frame/useAmounts';
import { useSaldo, useSaldoQuery } from './useSaldo';

interface Props {
  color?: string;
  /** For use on the bank's own colour. */
  light?: boolean;
}

/** The balance in large letters. After a failed reload it isn't shown, because the old one may be wrong. */
export function Saldo({ color, light }: Props) {
  const { naoCarregou } = useRotulos();
  const { moeda } = useConta();
  const query = useSaldoQuery();
  const waits = useWaitsForNew(query);
  const saldo = useSaldo();
  const write = useAmounts();
  if (waits) return <AmountShape onBrand={light} />;
  const failure = query.error ?? query.reloadError;
  if (failure) {
    const { label, onPress } = retry(failure, query.refetch);
    return <LinkNavigation light={light} label={`${naoCarregou}. ${label}`} onPress={onPress} />;
  }
  return (
    <Title size="display" color={color}>
      {write(saldo, moeda)}
    </Title>
  );
}
