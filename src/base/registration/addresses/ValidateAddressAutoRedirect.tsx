/*
 * Polls the bank until the confirmation of one address has an outcome, then shows that outcome as
 * a result page. The number from the route goes through awaitConfirmation into a query, and the
 * code that comes back picks an entry from the results table, or the unclear text if there is
 * none. Codes 2 and 5 also turn the main button into a way to the proof upload, which first loads
 * the address list again because the route carries only the number.
 */
import { pause } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { fetchAnswer, useAskedOnce } from '@/core/query';
import { Loader } from '@/design-system/components/feedback/Loader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { asksForProof, NotificationCode, Step, toReview } from './address';
import { validateAddress } from './operations';
import { loadAddresses } from './query';

/**
 * Waited between two requests, not after the last one, so ten looks contain nine pauses.
 */
const PAUSE = 2000;
const LOOKS = 10;

const askForProof: Result = {
  kind: 'notice',
  title: 'Falta um comprovante',
  text: 'Precisamos de uma conta recente no seu nome para confirmar este endereço.',
};

const stillChecking: Result = {
  kind: 'waiting',
  title: 'Estamos conferindo seu endereço',
  text: 'Você pode continuar usando o aplicativo. Avisamos quando terminar.',
};

/**
 * Keyed by the code that awaitConfirmation returns. PENDING and RESEND have to stay the codes for
 * which asksForProof is true, or the text and the button would contradict each other.
 */
const results: Record<number, Result | undefined> = {
  [NotificationCode.NORMAL]: { title: 'Endereço confirmado' },
  [NotificationCode.OKAY]: { title: 'Endereço confirmado' },
  [NotificationCode.PENDING]: askForProof,
  [NotificationCode.RESEND]: { ...askForProof, title: 'Envie o comprovante de novo' },
  [NotificationCode.REFUSED]: {
    kind: 'failed',
    title: 'Não conseguimos confirmar este endereço',
    text: 'Confira os dados e tente de novo.',
  },
  // A person at the bank has to check the proof.
  [NotificationCode.ANALYSIS]: stillChecking,
  [NotificationCode.OCCURRENCE_VALIDATE_ADDRESS]: stillChecking,
};

/** For a state that the app doesn't know. */
const unclear: Result = {
  kind: 'notice',
  title: 'Recebemos seu endereço',
  text: 'O banco não informou se ele já foi confirmado.',
};

/** Asks repeatedly until the bank has confirmed the address, or until it takes too long. */
async function awaitConfirmation(numeroSequencialEndereco: number): Promise<number> {
  for (let look = 1; ; look++) {
    const { OCCURRENCE_VALIDATE_ADDRESS: underWay } = NotificationCode;
    const { codigoEstadoPendencia } = await validateAddress({ numeroSequencialEndereco });
    const isUnderWay = codigoEstadoPendencia === underWay;
    // Only code 57 keeps the loop going: ANALYSIS (4) ends it at once. If the tenth look still
    // gives 57, that code itself is returned and shows the stillChecking text, so a slow bank
    // isn't an error.
    if (!isUnderWay || look === LOOKS) return codigoEstadoPendencia;
    await pause(PAUSE);
  }
}

/** Waits for the bank's confirmation of an address, and shows the result. */
export default function ValidateAddressAutoRedirect({
  navigation,
  route: { params },
}: ScreenProps<{ numeroSequencialEndereco: number }>) {
  const { numeroSequencialEndereco } = params;
  const query = useAskedOnce(() => awaitConfirmation(numeroSequencialEndereco));
  const close = () => navigation.navigate('RegistrationAddresses');
  // The form below has already been sent.
  useBack(close);

  async function sendProof() {
    const list = await run(() => fetchAnswer(loadAddresses));
    const address = list?.find((each) => each.numeroSequencialEndereco === numeroSequencialEndereco);
    // Replaces this screen, so that going back from the upload doesn't return to a finished
    // confirmation.
    if (address) navigation.replace('CardInfos', toReview(address, Step.UPLOAD_RECEIPT));
    // The list also says what is missing, even if the bank numbers the address differently there.
    else if (list) close();
  }

  // Compares with undefined because 0 is a valid answer, the code for a confirmed address.
  if (query.data === undefined) {
    return (
      <ScreenContainer header="Confirmando endereço">
        {query.error ? (
          <Loaded query={query}>{() => null}</Loaded>
        ) : (
          <Loader message="Aguardando confirmação de endereço" style={{ flexGrow: 1 }} />
        )}
      </ScreenContainer>
    );
  }
  const next = asksForProof(query.data)
    ? { label: 'Enviar comprovante', onPress: () => void sendProof() }
    : { label: 'Ver endereços' };
  return <ResultScreen onClose={close} next={next} {...(results[query.data] ?? unclear)} />;
}
