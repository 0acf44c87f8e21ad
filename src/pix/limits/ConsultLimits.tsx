/*
 * Shows the limits and the night hours on one screen, and leads to the two screens that change
 * them. Two queries run side by side: the limits decide whether there is a page at all, as Loaded
 * draws the content only with their data, while the night hours fill a single line and fall back
 * to the usual ones if they can't be read. Both ways to a change go through open, which asks
 * deviceMayChange before it navigates.
 */
import { isUserQuarantined } from '@/core/authorisation';
import { FeatureFlag } from '@/core/features';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import type { KeyParams } from '../keys/register/flow';
import { deviceMayChange } from './deviceMayChange';
import { LimitLine } from './LimitLine';
import { byKind, cellsOf, hasLimits, KINDS } from './limits';
import { describeWindow, useNightWindow } from './night/window';
import { requestAvailablePixLimits } from './queries';
import { PixLimitsTexts } from './texts';

/** The customer's limits, with the part that is still available. */
export default function ConsultLimits({ navigation }: ScreenProps<KeyParams>) {
  const query = useAnswer(requestAvailablePixLimits);
  const night = useNightWindow();
  // Undefined until the limits have loaded. The footer lies outside Loaded, so it tests this
  // itself and shows no button before then.
  const { data: limits } = query;
  // Decides only whether the line with the night hours can be pressed. The hours are shown either
  // way.
  const showNightTime = FeatureFlag.isFeatureEnabled('ALTERA_PIX_NOTURNO');

  // If only the night period is missing, the standard one is shown.
  useErrorAlert(limits ? night.error : null);

  // Rendering only binds the screen's name. The device is checked in the returned handler, at each
  // press, because the answer can change while this screen stays open.
  const open = (name: 'PixLimitsChange' | 'PixNightTimeChange') => async () => {
    if (await deviceMayChange(navigation)) navigation.navigate(name);
  };

  return (
    <ScreenContainer
      header="Meus limites Pix"
      footer={limits && hasLimits(limits) && <Button label="Alterar limites" onPress={open('PixLimitsChange')} />}
    >
      <Loaded query={query} alert={{ leave: navigation.goBack }}>
        {(available) => (
          <>
            {isUserQuarantined() && (
              <Note>Este celular foi liberado há pouco. Nos primeiros dias, o limite é menor por segurança.</Note>
            )}
            <CardRows>
              <NavigationLine
                prefixIconProps={{ name: 'moon' }}
                label={`Horário ${PixLimitsTexts.night.toLowerCase()}`}
                description={describeWindow(night.window)}
                onPress={showNightTime ? open('PixNightTimeChange') : undefined}
              />
            </CardRows>
            {!hasLimits(available) && <Message iconName="file-dollar" title="Sua conta ainda não tem limites Pix" />}
            {KINDS.map(({ name, title }) => (
              <CardRows key={name} title={title}>
                {cellsOf(byKind(available)[name]).map((cell) => (
                  <LimitLine key={cell.id} {...cell} />
                ))}
              </CardRows>
            ))}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
