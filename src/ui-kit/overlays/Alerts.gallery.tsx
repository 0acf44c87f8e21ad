/*
 * Shows a gallery page with one button for each sample, which opens an alert, loader, animation or
 * toast with example texts.
 */
import { Sample } from '@/design-system/gallery';
import { KovButton } from '../basics/KovButton';
import { KovAlert } from './KovAlert';
import { KovLoaderIndicator } from './KovLoaderIndicator';
import { KovReinforcementAnimation } from './KovReinforcementAnimation';
import { KovToast } from './KovToast';

/**
 * The keys are both the button labels and the React keys, so each sample needs its own name.
 */
const samples: Record<string, () => void> = {
  // Without a type or title, the alert falls back to INFO, "Atenção" and a single OK button.
  Aviso: () => KovAlert.alert('Seu comprovante chega por e-mail em até 5 minutos.'),
  Falha: () => KovAlert.alert('Não conseguimos falar com o banco. Verifique sua internet e tente de novo.', 'ERROR'),
  // No actions are given, so both buttons only close the alert.
  Pergunta: () => KovAlert.question('Você perde o que já preencheu.', 'Sair do cadastro?'),
  Exclusão: () => KovAlert.confirmDeletion('O contato Paulo Menezes sai da sua lista.', 'Excluir contato'),
  'Ícone grande': () =>
    KovAlert.alert('Use o celular que você autorizou.', 'INFO', 'Aparelho novo', null, ['OK, ENTENDI'], null, true),
  'Rótulos longos': () =>
    KovAlert.question('Há uma versão nova.', 'Atualizar', null, null, '', ['CONTINUAR SEM ATUALIZAR', 'ATUALIZAR AGORA']),
  Carregando: () => KovLoaderIndicator.showLoaderOverlay(),
  'Buscando dados': () => KovLoaderIndicator.show(),
  'Operação assinada': () => {
    // Nothing is really being signed here, so a timer ends the animation after two seconds.
    KovReinforcementAnimation.show();
    setTimeout(() => KovReinforcementAnimation.hide(true), 2000);
  },
  Toast: () => KovToast.show({ text: 'Chave copiada', icon: 'check-circle-closed', position: 'top' }),
};

export default () => (
  <Sample title="Toque para abrir">
    {Object.entries(samples).map(([title, open]) => (
      <KovButton key={title} secondary title={title} onPress={open} />
    ))}
  </Sample>
);
