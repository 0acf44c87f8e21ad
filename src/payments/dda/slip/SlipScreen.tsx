import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import type { Answered } from '@/core/query';
import { capitalizeFirst, writeReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Tag } from '@/design-system/components/tag/Tag';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Recognition } from '../shared/constants';
import { today } from '../shared/days';
import { mayPay } from '../shared/mayPay';
import { chargeLabels, isToPay, mainLabels, peopleLabels, priceOf } from './facts';
import type { BillDetail } from './operations';
import { RecognizedButtonsComponent } from './RecognizedButtonsComponent';

interface Props {
  navigation: Navigation;
  query: Answered<BillDetail>;
  /** Only called if the phone has been released for payments. */
  onPay(slip: BillDetail): void;
}

/** A slip with all possible actions, for all lists. */
export function SlipScreen({ navigation, query, onPay }: Props) {
  const { data } = query;

  async function pay(slip: BillDetail) {
    if (await mayPay(navigation)) onPay(slip);
  }
  const makeRule = ({ nomeCedente: name, documentoCedente: document = '', documentoSacado: cpf = '' }: BillDetail) =>
    navigation.navigate('SchedulingForm', { beneficiary: { name, document }, cpf, selectedDate: today() });

  return (
    <ScreenContainer
      header={<NavbarHeader title="Boleto" />}
      footer={data && isToPay(data) && <Button label="Pagar boleto" width="auto" onPress={() => void pay(data)} />}
    >
      <Loaded query={query} shapes={3}>
        {(slip) => (
          <>
            <View style={head}>
              <Tag light type={isToPay(slip) ? 'highlight' : 'status'} label={capitalizeFirst(slip.textoEstadoObrigacao)} />
              <Title size="display">{writeReais(priceOf(slip))}</Title>
              <Paragraph>{slip.nomeCedente}</Paragraph>
            </View>
            <Details details={mainLabels(slip)} />
            <RecognizedButtonsComponent slip={slip} />
            <Details title="Quem cobra e quem paga" details={peopleLabels(slip)} />
            <Details title="Encargos e descontos" details={chargeLabels(slip)} />
            <CardRows>
              {slip.documentoCedente && slip.indicadorAceiteObrigacao !== Recognition.REFUSED ? (
                <NavigationLine
                  chevron
                  label="Agendar sempre"
                  description="Os boletos deste beneficiário são agendados para você"
                  prefixIconProps={{ name: 'calendar-sync' }}
                  onPress={() => makeRule(slip)}
                />
              ) : null}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

const head = { gap: 4, marginBottom: 4 };
