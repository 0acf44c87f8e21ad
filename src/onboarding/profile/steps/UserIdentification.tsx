/*
 * Starts the journey with the applicant's CPF. The bank answers with a token or with the reason
 * why no journey can begin. With a token, the page stores it, sets up the journey state and queues
 * a greeting before moving on. Without one, it shows a refusal.
 */
import { track } from '@/core/analytics';
import { onlyDigits } from '@/core/text';
import { FooterWithLink } from '@/journeys/terms/FooterWithLink';
import { deviceType } from '../../core/variant';
import { CpfField } from '../../entry/fields';
import { access } from '../../guided/access';
import type { Failure } from '../../guided/ErrorPage';
import { GuidedPage } from '../../guided/GuidedPage';
import { CODIGO_PRODUTO, indicadorOcorrenciaType, moduloDeValidacaoType } from '../journey/constants';
import { attempt, JourneyNavigator, showFailure } from '../journey/JourneyNavigator';
import { isBack } from '../journey/journeyInfo';
import { type Identification, identify } from '../journey/operations';
import type { StepProps } from '../journey/StepPage';
import { beginJourney } from '../journey/state';

/**
 * Turns the bank's codes into a message. The two codes for existing account holders are checked
 * first, then the one for the product. Any other answer gives an empty failure with no text of its
 * own.
 */
function refusalOf({ indicadorOcorrencia, moduloDeValidacao }: Identification): Failure {
  const title = 'Você já tem conta no Kov.';
  if (indicadorOcorrencia === indicadorOcorrenciaType.CORRENTISTA_COM_CREDENCIAIS) {
    return { title, message: 'Entre com sua agência, conta e senha.' };
  }
  if (indicadorOcorrencia === indicadorOcorrenciaType.CORRENTISTA_SEM_CREDENCIAIS) {
    return { title, message: 'Para usar o app, cadastre suas senhas em uma agência.' };
  }
  const isProduct = moduloDeValidacao === moduloDeValidacaoType.VALIDACAO_PRODUTO;
  return isProduct ? { message: 'Esta conta não está disponível para o seu CPF.' } : {};
}

export default function UserIdentification({ navigation }: StepProps) {
  async function begin(cpf: string) {
    const answer = await identify({ cpf, codigoProduto: CODIGO_PRODUTO, codigoTipoEquipamento: deviceType() });
    // The missing token is what marks a refusal, and nothing has been stored or tracked at this
    // point.
    if (!answer.token) return showFailure(navigation, refusalOf(answer));
    track({ category: 'ONBOARDING', action: 'IDENTIFICACAO', name: 'INICIO DA JORNADA' });
    // Has to be kept before the journey goes on, since the requests of the later steps carry this
    // token.
    access.keep(answer.token);
    beginJourney(answer.primeiroNome);
    // The greeting must be queued before navigating, so that it is the next page. Applicants with
    // a journey already begun see eperReturn and the others eperWelcome.
    JourneyNavigator.addRoutes([(await isBack(cpf)) ? 'eperReturn' : 'eperWelcome']);
    await JourneyNavigator.navigateToNextRoute(navigation);
  }

  // Both links open the same page, which holds the declarations and the privacy text.
  const link = { type: 'link', onPress: () => navigation.navigate('eperDeclarations') };
  const terms = [
    { text: 'Ao avançar, você concorda com as ' },
    { ...link, text: 'declarações ' },
    { text: 'e com a ' },
    { ...link, text: 'política de privacidade do Kov' },
    { text: '.' },
  ];
  return (
    <GuidedPage
      navigation={navigation}
      title="Vamos começar com seu CPF."
      note={<FooterWithLink texts={terms} />}
      label="AVANÇAR"
      onSubmit={({ cpf }) => attempt(navigation, () => begin(onlyDigits(cpf)))}
    >
      <CpfField name="cpf" label="CPF" placeholder="000.000.000-00" />
    </GuidedPage>
  );
}
