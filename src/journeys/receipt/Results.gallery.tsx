/*
 * Shows `ResultScreen` with a receipt, then waiting and failed without one, and `ReceiptContent`
 * with two texts. The data is fixed, and the callbacks do nothing.
 */
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { ResultScreen } from '../pages/ResultScreen';
import { ReceiptContent } from './ReceiptContent';

const go = () => {};
/**
 * Gives each whole screen a bounded height within the gallery.
 */
const frame = { height: 620, marginHorizontal: -16 };

/**
 * The first two lines form the title, but "KOVARA" is dropped, as the head shows the bank anyway.
 * Amount and payee move to the head too, so only the date and the form of payment remain as
 * details.
 */
const receipt = `KOVARA
COMPROVANTE DE PAGAMENTO
Valor: R$ 456,00
Data do pagamento: 15/05/2026
Beneficiário: Escola Horizonte Azul
Forma de pagamento: Agência 1234-5, conta 45678-9`;

export default () => (
  <>
    <Sample title="ResultScreen">
      <View style={frame}>
        <ResultScreen
          title="Pagamento realizado"
          amount="R$ 456,00"
          text="para Escola Horizonte Azul"
          details={[
            { label: 'Quando', value: 'Hoje' },
            { label: 'Código de barras', value: '99990.00004 02718.281823 84590.452177 3 00000000048000', isFolded: true },
          ]}
          receipt={{ open: go, share: go }}
          next={{ label: 'Pagar outra conta', onPress: go }}
          onClose={go}
        />
      </View>
    </Sample>
    <Sample title="Sem comprovante">
      {(['waiting', 'failed'] as const).map((kind) => (
        <View key={kind} style={frame}>
          <ResultScreen
            kind={kind}
            title={kind === 'failed' ? 'O Pix não foi realizado' : 'Falta uma assinatura'}
            amount="R$ 1.234.567,89"
            next={{ label: 'Fazer outro Pix', onPress: go }}
            onClose={go}
          />
        </View>
      ))}
    </Sample>
    <Sample title="ReceiptContent">
      <ReceiptContent text={receipt} />
      <ReceiptContent text={'TERMO DE ADESÃO\n\nO pacote vale a partir do próximo mês.'} />
    </Sample>
  </>
);
