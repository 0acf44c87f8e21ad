/*
 * Displays saved beneficiaries from a query that the caller supplies, so the same list can serve
 * different requests. The answer is first narrowed with belongs, and the rows are drawn from what
 * is left. Pressing a row returns the whole entry to the caller, which decides what happens next.
 */
import type { Answered } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { AbroadList, LoadedAbroad } from '../../frame/AbroadScreen';
import { useRotulos } from '../../frame/store';
import type { Beneficiary } from '../draft';
import { describeAccount } from './describe';

/**
 * B keeps the caller's own type, so onChoose receives any additional fields of the entry and not
 * just those of Beneficiary. Leaving out belongs keeps every entry.
 */
interface Props<B> {
  query: Answered<B[]>;
  belongs?(beneficiary: B): boolean;
  onChoose(beneficiary: B): void;
}

/** The customer's saved beneficiaries. */
export function BeneficiaryList<B extends Beneficiary>({ query, belongs = () => true, onChoose }: Props<B>) {
  const rotulos = useRotulos();
  // The render function ignores the full answer and uses the filtered list. Keys are positions in
  // that list, so they are unique even if two beneficiaries are equal, but they don't identify a
  // beneficiary after a refresh.
  return (
    <AbroadList title={rotulos.beneficiariosCadastrados}>
      <LoadedAbroad
        query={query}
        listIn={(known) => known.filter(belongs)}
        empty={{ iconName: 'user-check', title: rotulos.semBeneficiarios, text: rotulos.semBeneficiariosTexto }}
      >
        {(_, fitting) => (
          <SectionCards
            sections={[{ key: 'all', data: fitting }]}
            keyExtractor={(_, index) => String(index)}
            onRefresh={query.refetch}
            renderRow={(beneficiary) => (
              <NavigationLine
                label={beneficiary.nomeBeneficiario}
                description={describeAccount(beneficiary)}
                onPress={() => onChoose(beneficiary)}
              />
            )}
          />
        )}
      </LoadedAbroad>
    </AbroadList>
  );
}
