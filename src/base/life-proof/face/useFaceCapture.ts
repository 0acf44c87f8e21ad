import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Vibration } from 'react-native';
import type { FaceCameraHandle } from './camera';
import { type Region, regionAround } from './crop';
import { createEscalonador, MESSAGE_SEM_ROSTO, MESSAGE_THANKS } from './escalonador';
import {
  type FilaEstavelFace,
  faceHasAllValues,
  isEstavelFace,
  misplacement,
  type Resolution,
  readFace,
  remember,
  resolutions,
  type SeenFace,
} from './face';

const advice = { far: 'Aproxime o rosto', near: 'Afaste um pouco o rosto', aside: 'Deixe o rosto no meio da moldura' };

/** The position of the frame on the screen, used for cameras without face detection. */
const FRAME: SeenFace = { id: 0, x: 0.22, y: 0.2, width: 0.56, height: 0.56, turn: 0 };

/** Phones don't report a photo that can't be read, so cropping has to have an end. */
const CROP_TIME = 10_000;

/** Waits for a steady face, takes the picture and reports it once. After any failure it starts again. */
export function useFaceCapture(onPicture: (uri: string) => void) {
  const camera = useRef<FaceCameraHandle>(null);
  const [resolution, setResolution] = useState<Resolution>(resolutions.imagemHD);
  const [message, setMessage] = useState(MESSAGE_SEM_ROSTO);
  const [photo, setPhoto] = useState<{ uri: string; region: Region }>();
  const filaEstavelFace = useRef<FilaEstavelFace>([]);
  const isTaking = useRef(false);
  const imagemEnviada = useRef(false);

  const [{ adicionaCallbackEscalonador, adicionaMessagemFila, stop }] = useState(createEscalonador);
  useEffect(() => {
    adicionaCallbackEscalonador(setMessage);
    adicionaMessagemFila(MESSAGE_SEM_ROSTO);
    return stop;
  }, [adicionaCallbackEscalonador, adicionaMessagemFila, stop]);

  function geralReset(why = MESSAGE_SEM_ROSTO) {
    filaEstavelFace.current = [];
    isTaking.current = false;
    setPhoto(undefined);
    adicionaMessagemFila(why);
  }

  const giveUpCrop = useEffectEvent(() => {
    if (!imagemEnviada.current) geralReset();
  });
  useEffect(() => {
    if (!photo) return;
    const timer = setTimeout(giveUpCrop, CROP_TIME);
    return () => clearTimeout(timer);
  }, [photo]);

  async function takePicture(seen = FRAME) {
    if (isTaking.current) return;
    isTaking.current = true;
    const taken = await camera.current?.takePicture().catch(() => undefined);
    if (!taken) return geralReset();
    adicionaMessagemFila(MESSAGE_THANKS);
    Vibration.vibrate(100);
    if (taken.orientation !== 1) return geralReset('Segure o celular em pé');
    setPhoto({ uri: taken.uri, region: regionAround(readFace(seen, resolution).bounds, resolution) });
  }

  function sendPicture(uri?: string) {
    if (imagemEnviada.current || !uri) return geralReset();
    imagemEnviada.current = true;
    onPicture(uri);
  }

  function followFaces([seen]: SeenFace[]) {
    if (isTaking.current) return;
    const face = seen && readFace(seen, resolution);
    if (!faceHasAllValues(face)) {
      filaEstavelFace.current = [];
      adicionaMessagemFila(MESSAGE_SEM_ROSTO);
      return;
    }
    const problem = misplacement(face, resolution);
    adicionaMessagemFila(problem ? advice[problem] : 'Fique parado um instante');
    filaEstavelFace.current = remember(filaEstavelFace.current, face);
    if (!problem && isEstavelFace(filaEstavelFace.current)) void takePicture(seen);
  }

  return { camera, resolution, setResolution, message, photo, takePicture, sendPicture, followFaces };
}
