import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import {
  IconCardTextsInOrder,
  IconCardTextsReversed,
  KovCell,
  KovCellBody,
  KovCellLeft,
  KovCellRight,
  KovInfoCard,
  KovSectionHeader,
  KovSimpleItem,
  KovStatusItem,
  LabelledLine,
} from '.';

const go = () => {};
const sheet = { borderRadius: 20, overflow: 'hidden', backgroundColor: '#FFFFFF' } as const;

export default () => (
  <>
    <Sample title="KovSimpleItem">
      <View style={sheet}>
        <KovSectionHeader titleRight="R$ 452,40">Últimos lançamentos</KovSectionHeader>
        <KovSimpleItem
          title="Pix recebido"
          subtitle="Paulo Menezes · hoje"
          icon="banking-money-receive"
          value="+ R$ 250,00"
          separator
          onPress={go}
        />
        <KovSimpleItem
          title="Companhia de Saneamento Básico do Estado de São Paulo"
          subtitle="Débito automático"
          description="Vence em 26/12/2026"
          complement="Ocorrência 4821"
          letter="CS"
          value="R$ 1.287,32"
          subtitleLineConfig={{ rightValue: 'Agendado', rightColor: 'warning' }}
          separator
          enabledChevron
          onPress={go}
        />
        <KovSimpleItem title="Limite do cheque especial" value="R$ 5.000,00" leftCell chevronMargin separator />
        <KovSimpleItem title="Seguro do cartão" subtitle="Indisponível agora" icon="lock" disabled enabledChevron onPress={go} />
      </View>
    </Sample>
    <Sample title="KovSimpleItem info, reversed, actionIcon">
      <View style={sheet}>
        <KovSimpleItem info title="Instituição" value="Banco Aurora do Nordeste Brasileiro" separator />
        <KovSimpleItem info title="Data e hora" value="26/12/2026 às 09:41" separator />
        <KovSimpleItem reversed title="Apelido" subtitle="Conta da praia" separator actionIcon="pencil-write" onPress={go} />
        <KovSimpleItem
          title="Boleto.pdf"
          icon="file-office-pdf"
          verticalLine
          actionIcon="bin"
          actionIconType="danger"
          onPress={go}
        />
      </View>
    </Sample>
    <Sample title="KovStatusItem">
      <View style={sheet}>
        <KovStatusItem status="red" title="Boleto vencido" subtitle="Venceu ontem" value="R$ 318,90" separator />
        <KovStatusItem status="green" title="Boleto pago" value="R$ 87,10" />
      </View>
    </Sample>
    <Sample title="KovCell">
      <View style={sheet}>
        <KovCell onPress={go}>
          <KovCellLeft icon="calendar" />
          <KovCellBody
            firstLabel="Próxima parcela"
            secondLabel="10/01/2027"
            secondExtraLabel="3 de 12"
            extraLabelSeparator=" · "
            firstLabelProps={{ bold: true }}
          />
          <KovCellRight firstLabel="R$ 412,00" icon="chevron" iconProps={{ terciary: true }} />
        </KovCell>
      </View>
    </Sample>
    <Sample title="KovInfoCard">
      <KovInfoCard
        icon="lightbulb"
        title="Quer ver outros bancos aqui?"
        description="Inicie a vinculação por aqui mesmo, é rápido, fácil e gratuito!"
        buttonLabel="Vamos lá"
        onCloseAction={go}
      />
    </Sample>
    <Sample title="IconCard">
      <IconCardTextsInOrder name="lock" texts={['Seguro de vida', 'A partir de R$ 9,90 por mês']} label="Contratar" />
      <IconCardTextsReversed
        is35Style={false}
        name="ui-phone"
        texts={['Central de atendimento', 'Todos os dias, 24 horas', '4004 0001']}
        label="Ligar"
      />
    </Sample>
    <Sample title="LabelledLine">
      <LabelledLine label="Sem anuidade" leftIcon={{ name: 'ui-selected' }} />
      <LabelledLine label="Parcelamento em até 12 vezes no cartão de crédito" leftIcon={{ name: 'ui-selected' }} />
    </Sample>
  </>
);
