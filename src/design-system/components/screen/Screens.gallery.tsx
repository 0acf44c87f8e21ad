/*
 * Shows the screen components in the gallery with sample content. Most samples are static; the one
 * for refreshing keeps its own state, so that the spinner can be switched on and off.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from '../../gallery';
import { NavbarHeader } from '../bar/NavbarHeader';
import { Card } from '../card/Card';
import { Button } from '../press/Button';
import { Paragraph } from '../text/Paragraph';
import { Title } from '../text/Title';
import { AccessibleView } from './AccessibleView';
import { MeasureSizes } from './MeasureSizes';
import { RefreshControl } from './RefreshControl';
import { ScreenContainer } from './ScreenContainer';
import { ScreenWidthContainer } from './ScreenWidthContainer';

/**
 * Enough cards to be wider than a phone, so that the row has something to scroll. The names also
 * serve as keys and must differ.
 */
const months = ['Janeiro', 'Fevereiro', 'Março', 'Abril', 'Maio', 'Junho'];

/**
 * The screen fills its parent, so the sample gives it a fixed height. The `marginLeft` of 40 is
 * there to be dropped by `ScreenWidthContainer`, whose text still lines up with the title. In the
 * `MeasureSizes` sample, the row has to merge `container.style` into its own style: the content is
 * drawn twice, and that style is what keeps the measuring copy out of sight. Each answer also
 * passes its own id to `part`, because sizes are stored by id and equal ids would overwrite each
 * other.
 */
export default () => (
  <>
    <Sample title="ScreenContainer">
      <View style={{ height: 440, marginHorizontal: -16 }}>
        <ScreenContainer header={<NavbarHeader title="Comprovante" />} footer={<Button label="Compartilhar comprovante" />}>
          <Title size="large">Pix enviado</Title>
          <ScreenWidthContainer style={{ backgroundColor: '#FFFFFF', paddingVertical: 16, marginLeft: 40 }}>
            <Paragraph>De uma borda à outra da tela, com o texto alinhado ao resto e em quantas linhas precisar.</Paragraph>
          </ScreenWidthContainer>
          <ScreenWidthContainer scrollViewProps={{ scrollEnabled: true }}>
            <View style={{ flexDirection: 'row', gap: 12 }}>
              {months.map((month) => (
                <Card key={month}>
                  <Paragraph>{month}</Paragraph>
                </Card>
              ))}
            </View>
          </ScreenWidthContainer>
        </ScreenContainer>
      </View>
    </Sample>
    <Sample title="RefreshControl">
      <Refreshed />
    </Sample>
    <Sample title="MeasureSizes: tão largos quanto o mais largo">
      <MeasureSizes>
        {({ container, part }) => (
          <View {...container} style={[container.style, { flexDirection: 'row', gap: 12 }]}>
            {['Sim', 'Decidir depois'].map((answer) => (
              <View key={answer} {...part(answer)}>
                <Button label={answer} kind="secondary" />
              </View>
            ))}
          </View>
        )}
      </MeasureSizes>
    </Sample>
    <Sample title="AccessibleView: lido de uma vez">
      <AccessibleView accessibilityLabel="Saldo disponível, quatro mil reais">
        <Paragraph size="small">Saldo disponível</Paragraph>
        <Title>R$ 4.000,00</Title>
      </AccessibleView>
    </Sample>
  </>
);

/**
 * Stands in for a screen that loads data: the spinner follows the `refreshing` it is given, and
 * the button flips that value.
 */
function Refreshed() {
  // Starts as true so that the spinner is visible without a press. The button has no waiting time,
  // so that quick switching back and forth is not ignored.
  const [refreshing, setRefreshing] = useState(true);
  return (
    <View>
      <RefreshControl refreshing={refreshing} />
      <Button
        size="small"
        label={refreshing ? 'Parar' : 'Atualizar'}
        onPress={() => setRefreshing(!refreshing)}
        debounceTime={0}
      />
    </View>
  );
}
