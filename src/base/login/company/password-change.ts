import type { ClientRecord } from '@/core/accounts';
import { KovRenderer } from '@/core/navigation';
import { getLoginParameters } from '../flow/phone-side';

/** Opens the native journey in which the owner of a small company can change the password of the user's key. */
export async function forgotPasswordFirstStep(
  { mciPJ, mci, nickname }: Pick<ClientRecord, 'mciPJ' | 'mci' | 'nickname'>,
  { enterpriseKey }: { enterpriseKey: string },
  extra: object = {},
): Promise<void> {
  const { idh = '' } = await getLoginParameters({ enterpriseKey }, 'PJ');
  KovRenderer.render('tela/AlteracaoSenhaPJMEI/entrada', {
    ...extra,
    idh,
    mciPj: mciPJ,
    mciPf: mci,
    nome: nickname,
    chave: enterpriseKey,
  });
}
