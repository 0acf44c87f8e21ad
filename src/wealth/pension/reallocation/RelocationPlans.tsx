/*
 * Lists the plans that `findPlans` returns and starts the reallocation of the one that is pressed.
 * A row hands over just the plan's number: `reallocate` fetches the list again and decides from
 * the fresh entry which screen follows, so a list that has been open for a while does no harm. The
 * row's own state affects nothing but its description.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { PensionPage } from '../shared/PensionPage';
import { isReallocating } from './operations';
import { findPlans, reallocate } from './reallocate';

export default function RelocationPlans({ navigation }: ScreenProps) {
  const plans = useAnswer(findPlans);
  return (
    <PensionPage title="Realocar fundos">
      <LoadedRows
        query={plans}
        alert={{ leave: KovBundleNavigation.closeBundle }}
        title="Escolha o plano"
        empty={{
          iconName: 'data-transfer',
          title: 'Nenhum plano para realocar',
          text: 'Os planos aparecem aqui assim que têm saldo.',
        }}
      >
        {(plan) => (
          <NavigationLine
            key={plan.numeroMatricula}
            label={plan.nomeProdutoPlano}
            description={isReallocating(plan) ? 'Realocação em andamento' : plan.nomeParticipante}
            onPress={() => void reallocate(plan.numeroMatricula, navigation)}
          />
        )}
      </LoadedRows>
    </PensionPage>
  );
}
