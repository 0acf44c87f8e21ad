/*
 * Shows the lines as they appear in cards, with texts picked to reach the different layouts of
 * LineBody: with and without icon, description, error and coloured value. Long labels beside long
 * values show how the two share the width. The samples are static, apart from accordions that open
 * and close.
 */
import { Sample } from '../../gallery';
import { Card } from '../card/Card';
import { Caption } from '../text/Caption';
import { Accordion, ActionLine, ChartLegend, Divider, NavigationDataList, NavigationLine, SimpleLine, TabularLine } from '.';

/**
 * Does nothing when pressed, but has to be passed: NavigationLine draws its arrow only if onPress
 * is defined, unless `chevron` says otherwise.
 */
const go = () => {};

/**
 * The first accordion starts open through `expanded`, the second is closed until pressed. The
 * SimpleLines without an icon are facts, so their labels step back; "Pix recebido" has an icon and
 * a description and keeps the normal label. "Débito automático" has both a description and an
 * error, and only the error is seen. The menu gets no searchData, so it lists defaultSearchData,
 * whose ids must differ or an error is logged.
 */
export default () => (
  <>
    <Sample title="Accordion">
      <Card>
        <Accordion title="O que acontece se eu não pagar a fatura até o vencimento?" expanded>
          <Caption>Você paga juros sobre o que faltar, a partir do dia seguinte.</Caption>
        </Accordion>
        <Divider />
        <Accordion title="Como peço outro cartão?">
          <Caption>No menu, em Cartões.</Caption>
        </Accordion>
      </Card>
    </Sample>
    <Sample title="SimpleLine">
      <Card>
        <SimpleLine label="Data e hora" value="26/12/2026 às 09:41" />
        <Divider />
        <SimpleLine label="Instituição que recebe o pagamento" value="Banco Aurora do Nordeste Brasileiro" />
        <Divider />
        <SimpleLine
          label="Pix recebido"
          description="Paulo Menezes · hoje"
          value={{ data: '+ R$ 250,00', status: 'positive' }}
          prefixIconProps={{ name: 'fin-pix' }}
        />
      </Card>
    </Sample>
    <Sample title="NavigationLine, ActionLine">
      <Card>
        <NavigationLine label="Quando" value="Hoje" prefixIconProps={{ name: 'ui-calendar' }} onPress={go} />
        <Divider />
        <NavigationLine label="De onde sai" value="Conta corrente" prefixIconProps={{ name: 'wallet' }} onPress={go} />
        <Divider />
        <SimpleLine label="Débito automático" description="Todo dia 5" errorMessage="Sem saldo em dezembro" value="R$ 142,08" />
        <Divider />
        <ActionLine
          label="Aviso de vencimento"
          description="Toque para ver os boletos de dezembro"
          suffixIconButtonProps={{ iconProps: { name: 'ui-close' }, accessibilityLabel: 'Fechar' }}
        />
      </Card>
    </Sample>
    <Sample title="TabularLine">
      <Card>
        <TabularLine
          label="Mercado São Bento"
          value="R$ 87,32"
          lines={[
            { description: '25/12/2026', value: 'À vista' },
            { description: 'Cashback', value: { data: 'R$ 1,20', status: 'positive' } },
          ]}
          onPress={go}
        />
      </Card>
    </Sample>
    <Sample title="NavigationDataList">
      <Card>
        <NavigationDataList
          onPressLine={go}
          defaultSearchData={[
            { id: 'limit', label: 'Limite do cartão', prefixIconProps: { name: 'credit-card' } },
            { id: 'statement', label: 'Informe de rendimentos para o imposto de renda', description: 'Ano de 2026' },
          ]}
        />
      </Card>
    </Sample>
    <Sample title="ChartLegend">
      <Card>
        <ChartLegend
          data={[
            { fundName: 'Renda fixa conservadora', percent: '64%', value: 'R$ 12.400,00', hexColor: '#2260AA' },
            { fundName: 'Multimercado', percent: '36%', value: 'R$ 6.975,00', hexColor: '#ab5c9b' },
          ]}
        />
      </Card>
    </Sample>
    <Sample title="Card neutro">
      <Card neutral>
        <SimpleLine label="Total" value="R$ 318,90" />
      </Card>
    </Sample>
  </>
);
