/*
 * Shows one card with its switch for use abroad and a note on when to turn it on. It passes no
 * `tell`, so a refusal by the bank appears as the switch's default alert.
 */
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { CardFace } from '../pages';
import { type CardParams, WithCard } from '../store';
import { inform } from './actions';
import { AbroadSwitch } from './CardSwitches';

/**
 * Runs only after the bank has accepted the change, so it can speak of success.
 */
const tellChange = (on: boolean) => inform('Uso no exterior', `Cartão ${on ? 'habilitado' : 'desabilitado'} com sucesso.`);

export default ({ route }: ScreenProps<CardParams>) => (
  <ScreenContainer header="Uso no exterior">
    <WithCard params={route.params}>
      {(card) => (
        <>
          <CardFace card={card} />
          <CardRows>
            <AbroadSwitch card={card} onChanged={tellChange} />
          </CardRows>
          <Note>Habilite antes de viajar ou de comprar em sites de outros países. Essas compras têm IOF.</Note>
        </>
      )}
    </WithCard>
  </ScreenContainer>
);
