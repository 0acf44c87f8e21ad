import { Platform } from 'react-native';
import { AnalyticsCentral } from '@/core/analytics';
import { KovClipboard } from '@/core/files';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { ContextOffering } from '@/core/publisher';
import { KovMarket } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { isBillCode } from '@/core/text/bill-code';
import { KovUser } from '@/core/user';
import { canOpen } from '@/journeys/entries';
import { targetOfLink } from '@/journeys/entries/targetOfLink';

/** A notice on the home. */
export interface Notice {
  id: string;
  iconName: string;
  title: string;
  text: string;
  accept: string;
  /** Without it, a cross closes the notice. */
  refuse?: string;
  onAccept(navigation: Navigation): void;
  onRefuse?(): void;
}

/** The home starts again after every journey. So without this, a bill that was just paid would be offered again. */
const shown = scopedStore('session', () => ({ ids: [] as string[] }));

/** The notice doesn't appear again until the next login. */
export const noteShown = ({ id }: Notice) => shown.setState(({ ids }) => ({ ids: [...ids, id] }));

/** In the order in which they are shown. */
export async function findNotices(): Promise<Notice[]> {
  const campaign = await loadAccountContextOfferings();
  const notices = [versionNotice(), campaign, await clipboardNotice()].filter((notice) => notice !== undefined);
  return notices.filter(({ id }) => !shown.getState().ids.includes(id));
}

function versionNotice(): Notice | undefined {
  if (!KovUser.exibeAvisoVersaoApp) return undefined;
  return {
    id: 'version',
    iconName: 'ui-download',
    title: 'Atualização disponível',
    text: 'Há uma nova versão do aplicativo Kov. Atualize para seu conforto e segurança.',
    accept: 'ATUALIZAR',
    refuse: 'NÃO, OBRIGADO',
    onAccept: () => KovMarket.openMarket(),
  };
}

/** An offer that the bank has for this customer. */
interface Campaign {
  /** May contain HTML. */
  htmlBanner: string;
  textoBotaoBanner?: string;
  codigoAcao?: string;
  mensagemCampanha?: string;
  textoBotaoDetalhamento?: string;
  linkCampanha?: string;
}

const loadAccountContextOfferings = () =>
  new Promise<Notice | undefined>((resolve, reject) => {
    ContextOffering.loadAccountContextOfferings(({ notificacoes, dadosBCommerce }) => {
      if (notificacoes.length > 0) appendMessages(notificacoes).catch(console.error);
      const campaign = dadosBCommerce as Campaign | undefined;
      resolve(typeof campaign?.htmlBanner === 'string' ? campaignNotice(campaign) : undefined);
    }).catch(reject);
  }).catch(() => undefined); // without a readable campaign, the other notices are still shown

async function appendMessages(messages: object[]) {
  const { MessagesDataSource } = await import('@/base/messages');
  await MessagesDataSource.appendMessages(messages);
}

/** The bank compares how many customers accept a campaign and how many refuse it. */
const reportCampaign = ({ codigoAcao }: Campaign, answer: 'Sim' | 'Não') =>
  AnalyticsCentral.getInstance().sendFabricEvent('Banner Não Obrigado x Banner Simulou', { [`Campanha ${codigoAcao}`]: answer });

const campaignNotice = (campaign: Campaign): Notice => ({
  id: `campaign ${campaign.codigoAcao ?? campaign.htmlBanner}`,
  iconName: 'ui-tips',
  title: '',
  text: campaign.htmlBanner,
  accept: campaign.textoBotaoBanner?.toUpperCase() || 'SAIBA MAIS',
  refuse: 'NÃO, OBRIGADO',
  onAccept(navigation) {
    const { htmlBanner, mensagemCampanha, textoBotaoDetalhamento, linkCampanha } = campaign;
    reportCampaign(campaign, 'Sim');
    const target = targetOfLink(linkCampanha);
    if (mensagemCampanha) {
      navigation.navigate('BannerDetailCampaign', {
        title: htmlBanner,
        message: mensagemCampanha,
        buttonText: textoBotaoDetalhamento?.toUpperCase(),
        buttonAction: linkCampanha,
      });
    } else if (target) void open(target, navigation);
  },
  onRefuse: () => reportCampaign(campaign, 'Não'),
});

const payment = screenRecord('Payment');

const found = scopedStore('session', () => ({}) as { bill?: string });

/** Each time, iPhones ask the customer whether the app may read what another one has copied. So there we only look once. */
async function copiedBill(): Promise<string> {
  const { bill } = found.getState();
  if (Platform.OS === 'ios' && bill !== undefined) return bill;
  const text = await KovClipboard.getString().catch(() => '');
  const copied = isBillCode(text) ? text : '';
  found.setState({ bill: copied });
  return copied;
}

/** If the clipboard contains a bill's code, offers to pay that bill. */
async function clipboardNotice(): Promise<Notice | undefined> {
  if (!canOpen(payment)) return undefined;
  const text = await copiedBill();
  if (!text) return undefined;
  return {
    id: `bill ${text}`,
    iconName: 'barcode',
    title: '',
    text: 'Você copiou um código de barras.',
    accept: 'Toque aqui para fazer um pagamento',
    onAccept: (navigation) =>
      void open({ ...payment, checkAuthorization: true, params: { pasteOk: true, showCamera: false } }, navigation),
  };
}
