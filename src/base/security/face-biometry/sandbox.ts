import { answer, checkPassword } from '@/sandbox';
import { readFaceFlags, readFaceStatus, registerFace, saveFaceImage } from './operations';

export const answers = [
  answer(registerFace, () => {}),
  answer(readFaceStatus, () => ({ textoResultadoConsulta: 'Biometria cadastrada' })),
  answer(readFaceFlags, ({ body }) => ({ indicadorFacetec: body.versao === 'v2' ? 'S' : 'N' })),
  answer(saveFaceImage, ({ body, user }) => {
    checkPassword(user.passwords, body.senhaConta);
    return { chave: crypto.randomUUID() };
  }),
];

export const parameters = { BIOMETRIA_FACIAL: 'S' };
