/*
 * Asks the bank for the accession term and uses only its contract number to choose between two
 * views. With a contract, the customer is told so and can go on to the slips; without one, the
 * benefits appear with a button that leads to the confirmation. The term's text is not shown here,
 * and nothing is signed.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { startAnew } from '../shared/queries';
import { getAccession } from './operations';

/**
 * The illustration names also serve as React keys in the list below, so no two entries may share
 * one.
 */
const benefits = [
  { illustration: 'celular_adesao', text: 'Os boletos em seu nome chegam aqui, sem papel e sem digitar códigos.' },
  { illustration: 'calendario_adesao', text: 'Você vê todos os vencimentos em uma só agenda.' },
  { illustration: 'cartao_adesao', text: 'Nada é debitado sozinho: você escolhe o que pagar, e quando.' },
];

/** Explains DDA before the customer joins. */
export default function AccessionScreen({ navigation }: ScreenProps) {
  const query = useAnswer(getAccession);
  // Falsy while the answer is missing and also when there is a contract, so the footer button
  // appears only once it is known that the customer has not joined. An empty contract number
  // counts as not joined, here and in the body alike.
  const mayJoin = query.data && !query.data.numeroContrato;
  return (
    <ScreenContainer
      header="Boletos pelo DDA"
      footer={mayJoin && <Button label="Continuar" onPress={() => navigation.navigate('AccessionConfirmation')} />}
    >
      <Loaded query={query}>
        {({ numeroContrato }) =>
          numeroContrato ? (
            <Message
              iconName="check"
              title="Você já recebe boletos pelo DDA"
              text={`Contrato ${numeroContrato}`}
              action={{ label: 'Ver meus boletos', onPress: () => startAnew(navigation) }}
            />
          ) : (
            <>
              <Title>Receba seus boletos no aplicativo</Title>
              {benefits.map(({ illustration, text }) => (
                <View key={illustration} style={styles.benefit}>
                  <Illustration illustration={illustration} size="auto" style={styles.picture} />
                  <Paragraph style={styles.text}>{text}</Paragraph>
                </View>
              ))}
            </>
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * The picture keeps a fixed basis of 96 while the text takes up the rest of the row. `as const`
 * keeps 'row' and 'center' as literal types, where plain strings would be too wide for the style
 * props.
 */
const styles = {
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { flex: 0, flexBasis: 96, width: 96, height: 96 },
  text: { flex: 1 },
} as const;
