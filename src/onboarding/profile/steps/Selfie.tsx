/*
 * Takes the applicant's selfie and sends it, either as a plain photo or as a Facetec capture with
 * video. The device's share in the rollout decides which, and the tips follow the same choice.
 * Failures of the camera and refusals by the bank go through one table of reactions, and only an
 * accepted picture leads to the next route.
 */
import { FeatureFlag } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { KovSelfie } from '@/core/shell';
import { QelParametersPersistenceAS } from '@/core/storage';
import { askForCamera, isCameraAllowed } from '@/ui-kit/document/camera-permission';
import { withToken } from '../../guided/access';
import { Tips } from '../../guided/Tips';
import { type FacetecErrorResultType, FEATURES } from '../journey/constants';
import { attempt, JourneyNavigator, showFailure } from '../journey/JourneyNavigator';
import { sendFacetecCapture, sendSelfie } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';
import { FACETEC_TIPS, SELFIE_TIPS } from './tips';

const CAPTURE_ERROR = { title: 'Ocorreu um erro na captura da sua foto.', message: 'Vamos tentar novamente?', retry: true };

/**
 * The keys are also the failure codes that the camera and the bank may give, so a new code needs
 * an entry here.
 */
const AFTER_FAILURE: Record<FacetecErrorResultType, (navigation: Navigation) => void> = {
  RETRY: (navigation) => showFailure(navigation, CAPTURE_ERROR),
  RETRY_LATER: (navigation) =>
    JourneyNavigator.jumpToRoute('eperError', navigation, {
      title: CAPTURE_ERROR.title,
      message: 'Tente de novo mais tarde. O que você já informou fica guardado.',
    }),
  CAMERA_CHECK: askForCamera,
  // The applicant has closed the camera, and returns to this page.
  QUIT() {},
  REJECT: (navigation) => JourneyNavigator.jumpToRoute('eperError', navigation),
};

const outcomes = Object.keys(AFTER_FAILURE) as FacetecErrorResultType[];

async function capture(navigation: Navigation, usesFacetec: boolean) {
  // Used when the camera fails for an unknown reason: a Facetec capture then returns quietly to
  // this page, while a plain photo shows the error with a retry.
  let outcome: FacetecErrorResultType = usesFacetec ? 'QUIT' : 'RETRY';
  const taken = await KovSelfie.captureImage().catch((reason) => {
    // The handler returns nothing, so a failed capture leaves the picture undefined and is dealt
    // with below.
    outcome = outcomes.find((each) => each === reason) ?? outcome;
  });
  // A missing camera permission overrides the reported reason, because trying again can't help
  // until access is granted.
  if (!taken) return AFTER_FAILURE[(await isCameraAllowed()) ? outcome : 'CAMERA_CHECK'](navigation);
  await attempt(navigation, async () => {
    const body = withToken({ imagem: taken.image });
    if (usesFacetec) {
      // A reply can succeed as a request and still carry a failure. It then returns before the
      // navigation, and an unknown code counts as RETRY.
      const { falha: failure } = await sendFacetecCapture({ ...body, video: taken.video });
      if (failure) return (AFTER_FAILURE[failure] ?? AFTER_FAILURE.RETRY)(navigation);
    } else await sendSelfie(body);
    await JourneyNavigator.navigateToNextRoute(navigation);
  });
}

export default function Selfie({ navigation }: StepProps) {
  const { deviceId } = QelParametersPersistenceAS;
  // Worked out once here and passed to the capture, so the tips and the request agree.
  const usesFacetec = FeatureFlag.checkIfDeviceIsInPercentOfRule(deviceId ?? '', FEATURES.EKOV_SELFIE_FACETEC);
  return (
    <StepPage navigation={navigation} title="Hora da selfie." label="AVANÇAR" onSubmit={() => capture(navigation, usesFacetec)}>
      <Tips items={usesFacetec ? FACETEC_TIPS : SELFIE_TIPS} />
    </StepPage>
  );
}
