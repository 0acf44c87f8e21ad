import { Sample } from '../../gallery';
import { Card } from '../card/Card';
import { ActionLine, Divider, NavigationLine, SimpleLine, TabularLine } from '.';

const go = () => {};

export default () => (
  <>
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
        <NavigationLine label="Quando" value="Hoje" prefixIconProps={{ name: 'ui-calendar' }} chevron onPress={go} />
        <Divider />
        <NavigationLine label="De onde sai" value="Conta corrente" prefixIconProps={{ name: 'wallet' }} chevron onPress={go} />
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
    <Sample title="Card neutro">
      <Card neutral>
        <SimpleLine label="Total" value="R$ 318,90" />
      </Card>
    </Sample>
  </>
);
