/*
 * Starts a new request by letting the employee choose one of the kinds of advance on offer. The
 * kinds come from the bank as terms, and their name, icon and description are looked up by type
 * code. Pressing a line puts the whole terms object in the draft and moves on, so later steps can
 * read the type and the maximum amount from there without loading them again. An empty list gets
 * its own message instead of a blank card.
 */
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { assistanceFlow } from '../flow';
import { kindOf } from '../kinds';
import { listTerms } from '../operations';

export default function RequestSelection(props: FlowProps) {
  const { next } = useFlow(assistanceFlow, props);
  const query = useAnswer(listTerms);
  return (
    <ScreenContainer header={<NavbarHeader title="Novo pedido" onClose={() => props.navigation.popToTop()} />}>
      <Title>Para que você precisa do adiantamento?</Title>
      <Loaded
        query={query}
        empty={{
          iconName: 'banking-spendings',
          title: 'Nenhum adiantamento disponível para você agora',
          text: 'Fale com a sua área de pessoal para saber quando pedir.',
        }}
      >
        {(all) => (
          <CardRows>
            {all.map((terms) => {
              // The terms carry only a code and limits; the words and the icon to show are found
              // by that code.
              const { name, icon, description } = kindOf(terms.codigoTipoAssistenciaSocial);
              return (
                <NavigationLine
                  key={terms.codigoTipoAssistenciaSocial}
                  label={name}
                  description={[description, `Até ${inReais(terms.valorMaximo)}`].filter(Boolean).join('. ')}
                  prefixIconProps={{ name: icon }}
                  onPress={() => void next({ terms })}
                />
              );
            })}
          </CardRows>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
