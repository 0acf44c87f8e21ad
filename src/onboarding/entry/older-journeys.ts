import { KovApplicationContext } from '@/core/bundles';
import { IS_IOS } from '@/core/device';
import { KovRenderer, type Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { type CardRequest, checkCpfOlder, consultCpf } from './operations';

// For customers outside the pilot, who open accounts and request cards on the native screens.

export async function simplaraAccountOldVersion(cpf: string): Promise<void> {
  const answer = await checkCpfOlder({ numeroCpf: cpf });
  const numbers = ['codigoCliente', 'numeroConta', 'codigoAgencia', 'quantidadeTarefaProtocolo'] as const;
  KovRenderer.render('tela/ContaDigital/onboarding', {
    cpf,
    ...answer,
    // The native screens only accept text.
    ...Object.fromEntries(numbers.map((name) => [name, String(answer[name])])),
    listaTarefaProtocolo: JSON.stringify(answer.listaTarefaProtocolo ?? []),
  });
}

export async function checkHolderRestrictions(cpf: string, navigation: Navigation, interesse = ''): Promise<void> {
  const phone = IS_IOS && (await KovApplicationContext.getNicknameAndDeviceId().catch(() => undefined));
  const device = phone && { idDispositivo: phone.idDispositivo };
  const navigationParameters: CardRequest = { cpf, idFinalizacaoAcolhimento: 'F', interesse, ...device };
  const jsonResult = await consultCpf(navigationParameters);
  const { nomeCartao, indicadorCorrentista } = jsonResult.consultaCartaoCorrentista;
  if (nomeCartao) navigation.navigate('AlertClient', { navigationParameters, jsonResult });
  else if (isYes(indicadorCorrentista)) navigation.navigate('AlertAlreadyClient', navigationParameters);
  else {
    KovRenderer.render(
      'aparelho:menu?acao=tela/SolicitacaoCartaoNaoCorrentista/consultarTelaProximaTarefa',
      navigationParameters,
    );
  }
}
