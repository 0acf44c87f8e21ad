import { openPendency } from '@/base/security/pending-signature/openPendency';
import { TermNotice } from '@/base/security/pending-signature/TermNotice';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import type { Pendency } from '@/journeys/pendencies/operations';
import { findPendencies, toSign } from '@/journeys/pendencies/pendencies';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { PendencyRow } from './PendencyRow';

interface RowsProps {
  title?: string;
  pendencies: Pendency[];
  navigation: Navigation;
}

function Rows({ title, pendencies, navigation }: RowsProps) {
  return (
    <CardRows title={title}>
      {pendencies.map((pendency) => (
        <PendencyRow
          key={pendency.numeroSequencialOperacaoPendente}
          pendency={pendency}
          onPress={() => openPendency(pendency, navigation)}
        />
      ))}
    </CardRows>
  );
}

/** Operations that wait for the customer's signature, and those that the customer has signed and somebody else hasn't. */
export default function PendingSignaturesScreen({ navigation }: ScreenProps<{ current?: object }>) {
  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Pendências" navigation={navigation} />}
      footer={
        <Button label="HISTÓRICO DE PENDÊNCIAS" kind="transparent" onPress={() => navigation.navigate('PendenciesHistory')} />
      }
    >
      <Loaded
        query={useAnswer(findPendencies)}
        empty={{ iconName: 'check', title: 'Nenhuma pendência', text: 'O que depender da sua confirmação aparece aqui.' }}
      >
        {(pendencies) => (
          <>
            <TermNotice />
            <Rows pendencies={toSign(pendencies)} navigation={navigation} />
            <Rows
              title="Falta outra assinatura"
              pendencies={pendencies.filter(({ isSigned }) => isSigned)}
              navigation={navigation}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
