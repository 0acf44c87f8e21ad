/*
 * Checks what was typed, then either shows one alert or opens the journey. The parameters are
 * parsed first, so a mistake in the JSON is reported before a missing name.
 */
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { parseParameters } from './parseParameters';

interface Journey {
  partnerName?: string;
  serviceName?: string;
  entryPoint?: string;
  /** JSON. */
  requestParams?: string;
}

/** Opens a server-driven journey with the parameters that a developer has typed. */
export async function openOstrel({ requestParams, partnerName, serviceName, entryPoint }: Journey): Promise<void> {
  let parameters: object;
  try {
    parameters = parseParameters(requestParams);
  } catch (error) {
    KovAlert.alert((error as Error).message);
    return;
  }
  // One of the two names is enough; this alert comes only if both are missing or empty.
  if (!partnerName && !serviceName) {
    KovAlert.alert('Preencha os campos de Nome do Parceiro e Nome do Serviço');
  } else if (!entryPoint) {
    KovAlert.alert('O campo entry point também precisa ser preenchido, os nomes comuns são: welcome, container, menu, widget');
  } else {
    // The record gets the parsed object, not the typed text.
    await open(journeyRecord({ partnerName, serviceName, entryPoint, requestParams: parameters }));
  }
}
