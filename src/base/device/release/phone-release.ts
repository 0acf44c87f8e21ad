import { AnalyticsCentral } from '@/core/analytics';
import { customerText, KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { checkSelfie, requestSendPing, requestSendSMS, type SelfieAnswer } from '../operations';
import { takeSelfie } from '../takeSelfie';

/** Parameters that the release's screens pass on to each other. */
export interface ReleaseParams {
  /** Where the customer started the release. */
  loginAccessArea?: string;
  /** JSON with data about the device's environment. */
  jsonDadoAmbiente?: string;
  /** Whether face recognition is possible. */
  useFacetec?: boolean;
  protocolo?: string;
}

/** Splits "5561999990000" into country code, area code and number. */
export function splitPhoneId(phoneId: string | number): { ddd: string; telefone: string } {
  const [, ddd, telefone] = /^\d{2}(\d{2})(\d+)$/.exec(String(phoneId)) ?? [];
  if (!telefone) throw new KovError('Este telefone está incompleto no seu cadastro. Escolha outro.');
  return { ddd, telefone };
}

export async function sendPhoneReleaseSms(phoneId: string | number): Promise<void> {
  const phone = splitPhoneId(phoneId);
  requestSendPing().catch(() => {});
  await requestSendSMS(phone);
}

/** Tells the customer why the code wasn't sent, for example because there were too many. */
export function tellSmsFailure(error: Error, navigation: Navigation, { loginAccessArea }: ReleaseParams): void {
  const { title, subject } = error as Partial<KovError>;
  const text = customerText(error).toUpperCase();
  if (text.includes('LIMITE DE DESAFIOS')) {
    navigation.navigate('HighRisk', { loginAccessArea });
    KovAlert.alert('Quantidade limite de sms recebidos ultrapassada. Tente novamente mais tarde.', 'ERROR');
  } else if (title || subject) tell({ title, text: subject });
  else tell({ title: 'Hmm, tivemos um problema.', text });
}

/** Lets the bank check the customer's face, and opens the next screen accordingly. */
export async function releaseBySelfie(navigation: Navigation, params: ReleaseParams): Promise<void> {
  const taken = await takeSelfie();
  if (!taken) return;
  const { jsonDadoAmbiente: dadoAmbiente, protocolo } = params;
  const answer = await run(() => checkSelfie({ imagem: taken.image, protocolo, dadoAmbiente }));
  if (answer) onFacetecSelfieResult(answer, navigation, params);
}

export function onFacetecSelfieResult(answer: SelfieAnswer, navigation: Navigation, params: ReleaseParams): void {
  AnalyticsCentral.getInstance().sendPiwikEventWithParameters('FACETEC_SDK', 'FACETEC_SDK_CALL', 'CHAMADA_7918406_SUCCESS', {
    codigo: answer.codigoResposta,
  });
  const codigo = String(answer.response?.codigoResposta);
  const { loginAccessArea, jsonDadoAmbiente, useFacetec, protocolo } = params;
  if (codigo === '302') navigation.navigate('PhoneRegistration', { loginAccessArea, jsonDadoAmbiente, useFacetec, protocolo });
  else if (codigo === '314') navigation.navigate('HighRisk', { loginAccessArea });
  else {
    KovAlert.alert(
      'Vamos precisar tirar uma nova selfie.\nCaso o erro persista, feche o App Kov e tente novamente.',
      'ERROR',
      undefined,
      () => void releaseBySelfie(navigation, params),
    );
  }
}
