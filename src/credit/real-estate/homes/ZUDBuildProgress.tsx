import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money, writeNumber } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovLimitBar } from '@/ui-kit/chart/KovLimitBar';
import { KovPieChart } from '@/ui-kit/chart/KovPieChart';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { CreditPage } from '../../shared/CreditPage';
import { type BuildProgress, consultIfCanhandle, getBuildProgress, type HomeKey } from './operations';

const aboutTheBuilder = () =>
  tell({
    title: 'Durante a obra, você paga à construtora',
    text: 'As parcelas são corrigidas pelo índice do contrato. Com o financiamento do banco, a construtora recebe o que falta e você passa a pagar ao banco.',
  });

const reaisIn = (text: string) => Money.reais(Money.cents(text));

/** A home under construction, and what the customer still owes for it. */
export default function ZUDBuildProgress({ navigation, route }: ScreenProps<{ proposal?: HomeKey; hasFunding?: boolean }>) {
  const { proposal = {}, hasFunding } = route.params;
  const progress = useAnswer(getBuildProgress, proposal);
  const { data: canSimulate, error } = useAnswer(consultIfCanhandle, proposal);
  useErrorAlert(progress.data ? error : null);
  const { initParcel = '', taxValue = '', currentDate = '' } = progress.data ?? {};

  const simulate = () => navigation.navigate('ZUDSimulation', { proposal, simulation: { initParcel, taxValue } });
  const showFinancing = () => navigation.navigate('ZUDFinancing', { proposal, hasFunding, initParcel, taxValue, currentDate });

  return (
    <CreditPage
      heading="Meu imóvel"
      footer={
        !hasFunding && (
          <Button
            label="Simular outro financiamento"
            kind="secondary"
            onPress={() => navigation.navigate('RealEstateSimulation')}
          />
        )
      }
    >
      <Loaded shape="chart" query={progress}>
        {({ contrato, ...building }) => (
          <>
            <Building {...building} />
            <Details
              details={[
                ...fact('Unidade', [contrato.unit, contrato.block].filter(Boolean).join(' - ')),
                ...fact('Valor do imóvel', contrato.contractValue),
                ...fact('Parcela atual', initParcel),
              ]}
            />
            {contrato.totalPaymentValue && contrato.valueBalanceToPay ? (
              <Card>
                <KovLimitBar
                  usedLabel="Quanto já paguei"
                  usedValue={reaisIn(contrato.totalPaymentValue)}
                  availableLabel="Quanto falta pagar"
                  availableValue={reaisIn(contrato.valueBalanceToPay)}
                />
              </Card>
            ) : null}
          </>
        )}
      </Loaded>
      <CardRows>
        {canSimulate && !hasFunding && (
          <NavigationLine
            label="Diminua sua parcela"
            description="Veja quanto você pagaria financiando com o Kov. Simule aqui."
            prefixIconProps={{ name: 'lightbulb' }}
            onPress={simulate}
          />
        )}
        <NavigationLine
          testID="botao-contrato"
          label="Contrato de financiamento"
          prefixIconProps={{ name: 'content-newspaper' }}
          onPress={showFinancing}
        />
        {hasFunding === false && (
          <NavigationLine
            chevron={false}
            label="Como funciona o contrato com a construtora"
            prefixIconProps={{ name: 'ui-information' }}
            onPress={aboutTheBuilder}
          />
        )}
      </CardRows>
    </CreditPage>
  );
}

function Building({ percentageComplete, percentageNotComplete, currentDate, forecast }: Omit<BuildProgress, 'contrato'>) {
  return (
    <Card>
      <View style={{ gap: 12 }}>
        <KovPieChart
          data={[
            { value: percentageComplete, hexColor: KovColors.KovBlue },
            { value: percentageNotComplete, hexColor: KovColors.BlackInactive },
          ]}
          innerLabel="Obra concluída"
          innerValue={`${writeNumber(percentageComplete)}%`}
        />
        <Caption style={{ textAlign: 'center' }}>{`Andamento da obra - ${currentDate}`}</Caption>
        {forecast ? <Caption style={{ textAlign: 'center' }}>{`Entrega prevista: ${forecast}`}</Caption> : null}
      </View>
    </Card>
  );
}
