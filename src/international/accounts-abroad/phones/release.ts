import { KovRNEventEmitter, KovRNPlatform, KovRNUtils } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { useShellEvent } from '@/journeys/task/useShellEvent';
import { runAbroad, tellDone } from '../frame/failures';
import { abroad, rotulosNow } from '../frame/store';
import { enviarSMSLiberacaoDispositivo, liberarDispositivoATOD, type Telefone } from './operations';

/** Whether a link has been requested in this login. Earlier ones work too. */
const sent = scopedStore('session', () => ({ enviouSMSATOB: false }));

const THE_APPLICATION_COMES_BACK_IN = 1000;

/** The code from the link in the SMS. Only the bank's server can tell whether it is valid for this device. */
export function releaseCodeOf(url: string): string | undefined {
  const at = url.indexOf('c=');
  return at >= 0 ? url.slice(at + 2) || undefined : undefined;
}

/** While the screen is open, a link from an SMS can authorise this device. */
export function useRelease(onReleased: () => void) {
  const enviouSMSATOB = sent((state) => state.enviouSMSATOB);

  useShellEvent<{ url: string }>(
    (told) => KovRNEventEmitter.addListener('AAISMSEvent', told),
    ({ url }) => {
      const code = releaseCodeOf(url ?? '');
      if (code) setTimeout(() => void release(code), THE_APPLICATION_COMES_BACK_IN);
    },
  );

  async function release(codigoTokenLiberacao: string) {
    const isReleased = await runAbroad(async () => liberarDispositivoATOD({ ...(await deviceIdentity()), codigoTokenLiberacao }));
    if (!isReleased) return;
    sent.setState({ enviouSMSATOB: false });
    abroad.setState({ autorizado: 'S' });
    tellDone(rotulosNow().dispositivoLiberado);
    onReleased();
  }

  return {
    enviouSMSATOB,
    async sendLink({ value }: Telefone) {
      const isSent = await runAbroad(async () => {
        const { idh } = await deviceIdentity();
        return enviarSMSLiberacaoDispositivo({ codigoTelefoneHabilitadoCliente: value, idh });
      });
      if (isSent) sent.setState({ enviouSMSATOB: true });
    },
  };
}

async function deviceIdentity() {
  const { idDispositivo } = await KovRNUtils.getNicknameAndDeviceId();
  return { idh: idDispositivo, modeloEquipamento: KovRNPlatform.getPlatform() };
}
