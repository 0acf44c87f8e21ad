/*
 * Lists the people who hold the company's cards and leads from a chosen one to the settings of
 * that person's cards. A single answer supplies the holders, the number of the limit request and
 * the amount that can be distributed. That number and the chosen holder travel on as
 * `requestFlowData`, from which the next screen loads the cards, so both have to be passed
 * together.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { aboutLimits, CompanyCardLimitService } from './operations';

/** First screen of a company's request for card limits. */
export default function CompanyCardHolders({ navigation }: ScreenProps) {
  // Asked without a holder or a request number: the number that the later calls need comes from
  // this answer.
  const query = useAnswer(CompanyCardLimitService.listCardHolders);
  // A maximum that is missing or zero gives the neutral sentence instead of an amount, so nobody
  // reads that there are 0 reais to distribute.
  return (
    <ScreenContainer header="Limite empresarial">
      <Loaded
        query={query}
        listIn={({ listaPortadores }) => listaPortadores}
        empty={{ iconName: 'credit-card', title: 'A empresa ainda não tem portadores de cartão', action: talkToUs }}
      >
        {({ numeroSolicitacaoLimiteEmpresarial, valorLimiteMaximo }, holders) => (
          <>
            <Title>De quem são os cartões?</Title>
            <Paragraph>
              {valorLimiteMaximo
                ? `A empresa pode distribuir até ${inReais(valorLimiteMaximo)} entre eles.`
                : 'Escolha alguém para ver os limites e as faturas dos cartões.'}
            </Paragraph>
            <WaitingNote about={aboutLimits({ numeroSolicitacaoLimiteEmpresarial })} />
            <CardRows>
              {holders.map((item) => (
                <NavigationLine
                  key={item.codigoClientePortadorCartao}
                  prefixIconProps={{ name: 'ui-user' }}
                  label={item.nomePersonalizadoPortador}
                  onPress={() =>
                    navigation.navigate('CompanyCardConfiguration', {
                      requestFlowData: { numeroSolicitacaoLimiteEmpresarial, item },
                    })
                  }
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
