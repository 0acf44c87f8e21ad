/*
 * Loads the customer's transfer requests, the approved banks and the questions in one answer, and
 * is the starting point for a new transfer. Requests lead to their follow-up, and the other rows
 * lead to Open Banking, the banks or the questions. The banks and questions travel on as route
 * parameters, so those screens depend on this one's answer.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { followProposal } from '../../contracts/followUp';
import { CreditPage } from '../../shared/CreditPage';
import { trackingOf } from '../../shared/events';
import { pendingText } from '../draft';
import { beginPorting } from '../flow';
import { getPortabilityStart } from '../operations';
import { shareInBrowser } from './shareInBrowser';

/**
 * Callers must pass a parameter object, even an empty one, because `codeLine` is read from it
 * without a check.
 */
export default function PortabilityHome({ navigation, route }: ScreenProps<{ codeLine?: number }>) {
  // The footer button waits for this data, so nobody can begin a transfer while the page is still
  // loading or after a first load that failed.
  const query = useAnswer(getPortabilityStart);
  return (
    <CreditPage
      heading="Portabilidade"
      footer={query.data && <Button label="Trazer um empréstimo" onPress={() => beginPorting(navigation)} />}
    >
      <Loaded query={query}>
        {({ listaIntencao = [], listaInstituicao: approvedBanks, listaQuestao, listaResposta }) => {
          // One object serves both information screens, and each reads just the keys it needs. The
          // tracking options are spread in so that they travel with the navigation.
          // `listaInstituicao` is renamed here because the bank screen expects `approvedBanks`.
          const about = { approvedBanks, listaQuestao, listaResposta, ...trackingOf(route.params.codeLine) };
          return (
            <>
              <CardRows
                title="Seus pedidos"
                empty={{
                  picture: <Illustration illustration="PortabilityHome_opb" />,
                  title: 'Tem empréstimo em outro banco?',
                  text: 'Veja quanto ficaria a parcela aqui.',
                }}
              >
                {listaIntencao.map((intention) => (
                  <NavigationLine
                    key={intention.numeroProposta}
                    label={intention.nomeInstituicao}
                    description={intention.textoSituacao}
                    onPress={() => followProposal(pendingText(intention), intention.codigoLinhaCredito, navigation)}
                  />
                ))}
              </CardRows>
              <CardRows>
                <NavigationLine label="Simular com Open Banking" onPress={() => void shareInBrowser()} />
                <NavigationLine
                  label="Bancos habilitados"
                  onPress={() => navigation.navigate('PortabilityQualifiedBanks', about)}
                />
                <NavigationLine label="Dúvidas frequentes" onPress={() => navigation.navigate('PortabilityFAQ', about)} />
              </CardRows>
            </>
          );
        }}
      </Loaded>
    </CreditPage>
  );
}
