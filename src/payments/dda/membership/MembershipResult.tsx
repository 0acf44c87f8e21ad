import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { startAnew } from '../shared/queries';
import { sharePDF } from '../shared/receipt';
import type { Signed } from './operations';

const joined = { title: 'Adesão concluída', text: 'Os boletos em seu nome já aparecem na agenda.' };
const left = {
  title: 'Você saiu do DDA',
  text: 'Os boletos voltam a chegar por quem os emite. Confira nos lançamentos futuros o que já estava agendado.',
};

export default function MembershipResult({ navigation, route }: ScreenProps<{ joins: boolean; signed: Signed }>) {
  const { joins, signed } = route.params;
  const close = () => (joins ? startAnew(navigation) : KovBundleNavigation.closeBundle());
  const share = () => void run(() => sharePDF(joins ? 'Adesão DDA.pdf' : 'Cancelamento DDA.pdf', signed.termoAceite));
  return (
    <ResultScreen
      navigation={navigation}
      {...(joins ? joined : left)}
      details={[
        { label: 'Pagador', value: signed.nomeSacado },
        { label: 'Contrato', value: signed.numeroContrato },
      ]}
      next={{ label: joins ? 'Ver meus boletos' : 'Concluir', onPress: close }}
      other={{ label: 'Compartilhar comprovante', onPress: share }}
      onClose={close}
    />
  );
}
