import { choose } from '@/journeys/choose';
import type { Credentials } from './credentials';
import { type Ending, goOn } from './ending';
import { login } from './login';
import { findHolders } from './operations';
import { getLoginParameters } from './phone-side';

/** The whole road from the typed password to the home. */
export async function signIn(who: Credentials, secret: string, ending?: Ending): Promise<void> {
  if (who.mode === 'PJ') return; // TODO
  const entry = await login(who, secret);
  if (entry) goOn(entry, ending);
}

/** A person's account can have several holders, each with a password of their own. */
export async function chooseHolder(agencia: string, conta: string): Promise<Credentials | undefined> {
  const phone = await getLoginParameters({ agencia, conta });
  const { titulares } = await findHolders({ agencia, conta, ...phone });
  const holder =
    titulares.length === 1
      ? titulares[0]
      : await choose({
          title: 'Quem está entrando?',
          options: titulares.map((value) => ({
            label: value.nomeCliente,
            description: `${value.titularidade}º titular`,
            value,
          })),
        });
  return holder && { mode: 'PF', agencia, conta, titularidade: holder.titularidade };
}
