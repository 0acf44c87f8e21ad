/*
 * Lists the benefits that the customer has redeemed and opens a sheet for the one that is pressed.
 * When the answer holds no benefits, a message appears over the empty state and leads back once it
 * is closed.
 */
import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { type ListedBenefit, listBenefits } from './operations';
import { openInsuranceBenefitSheet, showNoRedemption, trackMyBenefitsClick } from './sheets';

export default function InsuranceBenefitsScreen({ navigation }: ScreenProps) {
  const query = useAnswer(listBenefits, undefined, { select: ({ listaBeneficio = [] }) => listaBeneficio });
  // While the query has no data the length is undefined, not 0, so the message isn't shown before
  // an answer has arrived.
  const isEmpty = query.data?.length === 0;
  useEffect(() => {
    if (isEmpty) void showNoRedemption(navigation);
  }, [isEmpty, navigation]);

  // The click is reported before the sheet opens, whether or not the voucher is available.
  function show(benefit: ListedBenefit) {
    trackMyBenefitsClick(benefit.textoBeneficio);
    openInsuranceBenefitSheet(benefit);
  }

  return (
    <ScreenContainer header="Meus benefícios">
      <LoadedRows query={query} empty={{ iconName: 'ui-fave', title: 'Nenhum benefício resgatado' }}>
        {(each) => (
          <NavigationLine
            key={each.codigoBeneficio}
            label={each.textoBeneficio}
            description={each.textoDescricao}
            onPress={() => show(each)}
          />
        )}
      </LoadedRows>
    </ScreenContainer>
  );
}
