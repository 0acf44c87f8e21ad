import { type Answer, answer, refuse } from '@/sandbox';
import { fetchKinshipDegrees, setPercent } from './operations';

const KINSHIPS = [
  { id: '2', descricao: 'Filho(a)' },
  { id: '3', descricao: 'Cônjuge' },
  { id: '5', descricao: 'Pai ou mãe' },
  { id: '6', descricao: 'Irmão ou irmã' },
  { id: '8', descricao: 'Neto(a)' },
  // Friends, for example. Also used for the legal heirs.
  { id: '99', descricao: 'Outros' },
];

/** The code and its text have to belong together, or the policy would say something else than the customer has chosen. */
export function checkKinship(code: string | undefined, text: string) {
  const isKnown = KINSHIPS.some(({ id, descricao }) => id === code && descricao === text);
  if (!isKnown) throw refuse(422, 'Grau de parentesco inválido');
}

export const answers: Answer[] = [
  answer(fetchKinshipDegrees, () => ({ parentescos: KINSHIPS })),
  answer(setPercent, ({ body: { quantidadeBeneficiario: count } }) => {
    const others = Math.floor(10_000 / count);
    return {
      percentualParticipacaoPrimarioBeneficiario: (10_000 - others * (count - 1)) / 100,
      percentualParticipacaoSecundarioBeneficiario: others / 100,
    };
  }),
];
