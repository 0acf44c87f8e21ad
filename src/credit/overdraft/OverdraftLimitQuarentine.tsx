/*
 * Explains that a recently released phone can't change the overdraft limit yet, and until when.
 */
import { requestQuarantineDays } from '@/core/authorisation';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

export default function OverdraftLimitQuarentine({ navigation }: ScreenProps) {
  // The page doesn't wait for this answer: until it arrives the date is undefined, and the rest
  // can already be read.
  const { data } = useAnswer(requestQuarantineDays);
  return (
    <ResultScreen
      kind="waiting"
      title="Este celular foi liberado há pouco"
      text="Para sua segurança, o limite só pode ser alterado por aqui daqui a alguns dias. O limite atual continua valendo."
      details={fact('Espera até', data?.dataFim)}
      next={{ label: 'Entendi' }}
      onClose={() => navigation.pop()}
    />
  );
}
