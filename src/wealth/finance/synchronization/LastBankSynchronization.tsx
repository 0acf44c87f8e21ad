/*
 * Lists the connected accounts and cards with a switch each, and saves a switch as soon as it is
 * turned. The new value goes to the gateway first, then into the cached product list, and finally
 * the linked banks are loaded again so that the other screens follow. Customers outside the pilot
 * are sent on to the older screen before any products are requested.
 */
import { useEffect } from 'react';
import { changeAnswer, useAnswer } from '@/core/query';
import { isNo } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { defineMark } from '@/journeys/task/mark';
import { run } from '@/journeys/task/run';
import { getFormatedBalanceDate } from '../accounts/texts';
import { choosesAccounts } from '../banks/institutions';
import { loadLinkedBanks } from '../banks/store';
import { linkBank } from '../banks/ways';
import { yesNo } from '../shared/gateway';
import type { FinanceProps } from '../shared/leave';
import { fetchProducts, type Product, type SynchronizationParams, updateBanksSync } from './operations';

/**
 * The mark makes the warning appear the first time a product is turned off and not again after
 * that.
 */
const warned = defineMark('BANKS_FS', 'BANKSYNC_WARN_KEY', 'true');

const warn = () =>
  tell({
    title: 'Atenção ao desativar!',
    text: 'Ao desativar um produto, ele não será mais exibido no Tesvar.',
    yes: 'TUDO BEM!',
  });

/**
 * The brand is part of the key, so equal sequence numbers at two banks stay apart: brand 21 with
 * account 22 gives "21/22".
 */
const idOf = (product: Product) => `${product.numeroMarcaParticipanteOpenbanking}/${product.numeroSequencialConta}`;

/**
 * Saves one switch. The order matters: nothing on screen changes until the gateway has accepted
 * the new value.
 */
async function turn(product: Product, isOn: boolean) {
  const { numeroMarcaParticipanteOpenbanking, numeroSequencialConta } = product;
  // The fields have the same names as in Product, so this object serves both as the request and as
  // the change to the cached product.
  const said = { numeroMarcaParticipanteOpenbanking, numeroSequencialConta, indicadorExibicaoDadoConta: yesNo(isOn) };
  // If saving fails, the cached list stays as it was and the switch keeps its old position.
  if (!(await run(() => updateBanksSync(said)))) return;
  // The change has been saved, even if the following requests fail.
  changeAnswer(fetchProducts, undefined, ({ listaConta }) => ({
    listaConta: listaConta?.map((each) => (idOf(each) === idOf(product) ? { ...each, ...said } : each)),
  }));
  // The warning isn't awaited, so the banks are loaded again while it is still open.
  if (!isOn) void warned.once(warn);
  // A failure here concerns only the selection of banks. It is reported in a toast, and the saved
  // switch isn't turned back.
  loadLinkedBanks('HOME').catch(() => showToast({ message: 'Não foi possível atualizar a seleção de bancos.' }));
}

/**
 * Puts the identification and the time of the update on separate lines, leaves out whichever is
 * missing, and falls back to "-" if both are.
 */
function describe({ textoIdentificacao, timestampAtualizacao: stamp }: Product): string {
  return [textoIdentificacao, stamp && `Atualização: ${getFormatedBalanceDate(stamp)}`].filter(Boolean).join('\n') || '-';
}

/** Shows or hides each connected account and card. Customers outside the pilot see the older screen instead. */
export default function LastBankSynchronization({ navigation, route: { params } }: FinanceProps<SynchronizationParams>) {
  const isInPilot = choosesAccounts();
  // Outside the pilot the query is disabled, so no request is sent for a screen that is about to
  // be replaced. A missing list becomes an empty one, which shows the empty state.
  const query = useAnswer(fetchProducts, undefined, { enabled: isInPilot, select: ({ listaConta = [] }) => listaConta });
  // Navigation is a side effect and has to wait until after rendering. Replacing the route, rather
  // than pushing one, keeps the back button from returning here and being redirected again.
  useEffect(() => {
    if (!isInPilot) navigation.replace('OldLastBankSynchronization', params);
  }, [isInPilot, navigation, params]);
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!isInPilot) return null;

  return (
    <ScreenContainer
      header="Visualização de bancos"
      footer={<Button label="ADICIONAR BANCOS" onPress={() => linkBank(navigation)} />}
    >
      <Loaded query={query} empty={{ iconName: 'bank', title: 'Nenhuma conta ou cartão por aqui' }}>
        {(products) => (
          <>
            <SectionHeading suffix={<Caption>Exibição</Caption>}>ORIGEM</SectionHeading>
            <CardRows>
              {products.map((product) => (
                <Switch
                  key={idOf(product)}
                  label={`${product.nomeInstituicao} • ${product.nomeProduto}`}
                  description={describe(product)}
                  value={!isNo(product.indicadorExibicaoDadoConta)}
                  onValueChange={(isOn) => void turn(product, isOn)}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
