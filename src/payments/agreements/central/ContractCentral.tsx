import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { closeContractCentral } from '../journey';
import { getActiveCovenants } from '../operations';
import { covenantCards } from './covenants';

/** The company's contracts. */
export default function ContractCentral({ navigation }: ScreenProps) {
  const query = useAnswer(getActiveCovenants);
  // `push` opens a new selection, because one further down would still show the previous state of the company.
  const contractMore = () => navigation.push('ContractServiceSelection');
  return (
    <ScreenContainer
      header={<NavbarHeader title="Meus convênios" onClose={closeContractCentral} />}
      footer={<Button label="Contratar serviços" onPress={contractMore} />}
    >
      <Loaded
        query={query}
        listIn={covenantCards}
        empty={{
          iconName: 'file-document',
          title: 'Nenhum convênio ainda',
          text: 'Contrate cobrança, pagamentos ou depósito identificado.',
        }}
      >
        {(_, cards) => cards.map((card) => <Details key={card.title} {...card} />)}
      </Loaded>
    </ScreenContainer>
  );
}
