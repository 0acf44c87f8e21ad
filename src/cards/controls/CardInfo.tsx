/*
 * Shows a card's full number, its switches and a few facts, all inside WithCardPassword. Blocking
 * and use abroad go through the shared switches, which report back once the bank has accepted a
 * change. Those reports and the copying of the number end in the same kind of success message,
 * while a refusal goes to tellFailure.
 */
import { KovClipboard } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { inReais, isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { getCardFlag } from '../codes';
import { WithCardPassword } from '../credential';
import { CardFace, tellFailure } from '../pages';
import { type Card, type CardParams, formatCardNumberToView, numberOf, WithCard } from '../store';
import { releaseCardByCVV } from './actions';
import { AbroadSwitch, BlockSwitch } from './CardSwitches';
import { translate } from './texts';

/** The card's number and switches. */
export default ({ navigation, route }: ScreenProps<CardParams>) => (
  <ScreenContainer header="Dados do cartão">
    <WithCard params={route.params}>
      {(card) => (
        <WithCardPassword card={card}>
          <CardFace card={card} number={formatCardNumberToView(numberOf(card))} />
          {isYes(card.indicadorPendenciaLiberacao) && (
            <Button label="Liberar com o CVV" onPress={() => releaseCardByCVV(card, navigation)} />
          )}
          <Button label="Copiar número" kind="secondary" onPress={() => copyCardNumber(card)} />
          <CardRows>
            <BlockSwitch card={card} tell={tellFailure(navigation)} onChanged={(on) => tellBlocked(card, on)} />
            <AbroadSwitch card={card} tell={tellFailure(navigation)} onChanged={tellAbroad} />
          </CardRows>
          <Details
            details={[
              ...fact('Titular', card.nomePersonalizadoPortador),
              ...fact('Bandeira', getCardFlag(card.siglaMarca)),
              ...fact('Limite', card.valorLimiteCartao && inReais(card.valorLimiteCartao)),
            ]}
          />
        </WithCardPassword>
      )}
    </WithCard>
  </ScreenContainer>
);

/**
 * The one place that sets the icon and layout of the three success messages. Note the order of the
 * arguments: the lead comes last, though it's passed on before the title.
 */
const showCardInfoFeedback = (title: string, text: string, lead: string) => tell({ icon: 'ui-success', lead, title, text });

/**
 * The three texts share one key prefix, so the suffixes must exist under it.
 */
function copyCardNumber(card: Card) {
  KovClipboard.setCardNumber(numberOf(card));
  const key = 'cards.cardInfo.options.copyNumber';
  showCardInfoFeedback(
    translate(`${key}.feedbackMessage`),
    translate(`${key}.feedbackDescription`),
    translate(`${key}.infoTitle`),
  );
}

/**
 * `blocked` is the new state: true gives the key ending in "bottomSheetBlock". Both cases take
 * their lead from the "Unblock" texts. A card without a known brand is called "Cartão" in the
 * title.
 */
function tellBlocked(card: Card, blocked: boolean) {
  const key = `cards.cardInfo.options.cardLock.bottomSheet${blocked ? 'Block' : 'Unblock'}` as const;
  showCardInfoFeedback(
    translate(`${key}.title`, { bandeira: getCardFlag(card.siglaMarca) || 'Cartão', final: card.quatroUltimosDigitosCartao }),
    translate(`${key}.description`),
    translate('cards.cardInfo.options.cardLock.bottomSheetUnblock.infoTitle'),
  );
}

/**
 * Takes the new state too: true selects "quickAccess.unlockedAbroadCardSection", false the
 * "locked" one.
 */
function tellAbroad(on: boolean) {
  const key = `quickAccess.${on ? 'unlocked' : 'locked'}AbroadCardSection` as const;
  showCardInfoFeedback(translate(`${key}.title`), translate(`${key}.description`), translate(`${key}.infoTitle`));
}
