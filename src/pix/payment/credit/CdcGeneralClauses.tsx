import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useFlow } from '@/journeys/flow/flow';
import { noticeUncertain, order } from '@/journeys/order/order';
import { Loaded } from '@/journeys/pages/Loaded';
import { pixFlow } from '../flow';
import { leaveCredit } from './events';
import { acceptGeneralClauses, getGeneralClauses } from './operations';
import { termsText } from './terms';

interface Props {
  navigation: Navigation;
  route: { name: string; params?: { flow?: string } };
}

/** What holds for every credit of the bank. The customer agrees to it once. */
export default function CdcGeneralClauses(props: Props) {
  const { next } = useFlow(pixFlow, props);
  const query = useQuery({ queryKey: ['general clauses'], queryFn: () => getGeneralClauses() }, queryClient);

  async function accept() {
    const ending = await order({ send: () => acceptGeneralClauses(), showsEnding: false, tellUnknown: noticeUncertain });
    if (ending.kind === 'done') await next({ needsClauses: false });
  }
  return (
    <ScreenContainer
      header={<NavbarHeader onClose={leaveCredit('das cláusulas gerais.')} />}
      footer={query.data && <Button label="Aceitar e continuar" width="auto" onPress={() => void accept()} />}
    >
      <Title size="large">Cláusulas gerais do crédito</Title>
      <Loaded query={query}>{({ listaTextoTermo }) => <Paragraph>{termsText(listaTextoTermo)}</Paragraph>}</Loaded>
    </ScreenContainer>
  );
}
