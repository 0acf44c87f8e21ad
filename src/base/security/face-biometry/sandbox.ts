/*
 * Plays the bank's part for face biometry, with fixed answers except where the version or the
 * password matters.
 */
import { ANY, answer, checkPassword } from '@/sandbox';
import { readFaceFlags, readFaceStatus, registerFace, saveFaceImage } from './operations';

export const answers = [
  answer(registerFace, () => {}, { fields: { idDispositivo: ANY, base64Image: ANY } }),
  answer(readFaceStatus, () => ({ textoResultadoConsulta: 'Biometria cadastrada' })),
  answer(readFaceFlags, ({ body }) => ({ indicadorFacetec: body.versao === 'v2' ? 'S' : 'N' })),
  answer(
    saveFaceImage,
    ({ body, user }) => {
      // Must come before the return: a wrong password throws here, so no key is handed out.
      checkPassword(user.passwords, body.senhaConta);
      return { chave: crypto.randomUUID() };
    },
    { fields: { imagemBase64: ANY } },
  ),
];

export const parameters = { BIOMETRIA_FACIAL: 'S' };
