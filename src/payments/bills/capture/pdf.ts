import { Dimensions, Platform } from 'react-native';
import { KovError } from '@/core/errors';
import { KovFileSelector, KovPaymentPdf } from '@/core/shell';
import { alertError, run } from '@/journeys/task/run';

const unreadable = () => new KovError('Não foi possível ler o código de barras do arquivo.');

/** A tablet's picker is a balloon, which must be told where to point. */
function pickerOptions() {
  if (Platform.OS !== 'ios' || !Platform.isPad) return {};
  const { width, height } = Dimensions.get('window');
  return { top: height - 100, left: Math.round(width / 2) };
}

/** Lets the customer pick a bill's PDF, and gives its code. Of a failure the customer has been told. */
export async function readCodeOfPdf(): Promise<string | undefined> {
  const base64 = await new Promise<string>((resolve) => {
    KovFileSelector.fileSelector(KovFileSelector.FROM_PDF, pickerOptions(), resolve);
  }).catch(() => alertError(unreadable()));
  if (!base64) return undefined;
  return run(async () => {
    const code = await new Promise<string>((resolve) => KovPaymentPdf.read(`data:application/pdf;base64,${base64}`, resolve));
    if (!code || code === 'error') throw unreadable();
    return code;
  });
}
