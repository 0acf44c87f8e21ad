/*
 * Welcomes whoever opens the bundle and leads to the next step. What it shows depends on the
 * client record that `init` has filled before: a protocol means that a request exists and can be
 * continued, a name personalises the heading, and a CPF without a protocol is that of the
 * logged-in adult. The screen itself changes nothing in the record.
 */
import { Text } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { run } from '@/journeys/task/run';
import { useOwnClient } from '../core/client';
import { Heading } from '../core/Heading';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import { boldPieces, getFirstWord } from '../core/texts';

const bold = { fontWeight: '700' } as const;

/** A paragraph in which text between two asterisks is bold. */
const BoldText = ({ children }: { children: string }) => (
  <Paragraph>
    {boldPieces(children).map(({ key, text, isBold }) => (
      <Text key={key} style={isBold && bold}>
        {text}
      </Text>
    ))}
  </Paragraph>
);

const centred = { alignSelf: 'center' } as const;

/** Welcomes a young customer, or an adult who comes from the menu. */
export default function YouthStart({ navigation }: ScreenProps) {
  const { protocol, name, cpf } = useOwnClient();
  const firstName = getFirstWord(name);

  function begin() {
    // With a request, the job manager picks the screen, and `run` takes care of the waiting and of
    // errors.
    if (protocol) void run(() => OnboardingJobManager.navigateToNextScreen(navigation));
    else navigation.navigate('YouthCpf', { guardianCpf: cpf });
  }

  return (
    <ScreenContainer header="Conta Brotal" footer={<Button label={protocol ? 'Continuar pedido' : 'Começar'} onPress={begin} />}>
      <Illustration illustration="teen_group" size="small" style={centred} />
      <Heading title={firstName ? `${firstName}, a primeira conta começa aqui` : 'A primeira conta começa aqui'} />
      <BoldText>Para *menores de 18 anos*, com Pix e cartão de débito.</BoldText>
      <BoldText>Quem é responsável precisa *ter conta no Kovara* e autorizar o pedido pelo aplicativo.</BoldText>
    </ScreenContainer>
  );
}
