/*
 * Lets the customer type new limits, signs them with the password and opens the result. Form
 * fields are named by kind and limit with fieldOf; getUpdatedLimits reads the typed values by the
 * same names and keeps the changed ones, and sendLimits takes them through the device check, the
 * question about increases and the signature, in this order. Each of these steps can end the
 * attempt, and the result then isn't opened.
 */
import { Fragment } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { sign } from '@/journeys/order/sign';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { deviceMayChange } from './deviceMayChange';
import { cellsOf, fieldOf, getUpdatedLimits, isRaise, KINDS, type LimitCell, type Typed } from './limits';
import { type ByKind, type Limits, LimitsPixService } from './operations';
import { loadChangeable } from './queries';
import { PixLimitsTexts, PixLimitsTexts as texts } from './texts';

const agreesToConfirmElsewhere = () =>
  ask({
    lead: texts.leadBottomSheet,
    title: texts.titleBottomSheet,
    text: texts.descriptionBottomSheet,
    yes: texts.primaryButtonTitleBottomSheet,
    no: 'Voltar',
  });

/** Signs and sends the changes, and opens the result. */
async function sendLimits(changes: ByKind<Limits>, navigation: Navigation) {
  const cells = KINDS.flatMap(({ name }) => cellsOf(changes[name]));
  // Unchanged limits are missing from the changes, so an untouched form ends here and asks for no
  // password.
  if (cells.length === 0) return void showToast({ message: 'Altere pelo menos um limite para continuar.' });
  if (!(await deviceMayChange(navigation))) return;
  if (cells.some(isRaise) && !(await agreesToConfirmElsewhere())) return;

  const done = await sign({
    title: 'Alterar limites',
    text: cells.map(({ label, wanted }) => `${label}: ${writeMoney(wanted)}`).join('\n'),
    send: (password) => LimitsPixService.changePixLimits(changes, password),
    repeatable: true,
  });
  if (!done) return;
  // The result screen needs the limits that were sent as well as the bank's codes and texts, so
  // each kind joins both. If they have a field of the same name, the answer's wins.
  const results = KINDS.map(({ name }) => [name, { ...changes[name], ...done.answer[name] }]);
  // Replacing the form means that closing the result leads to the screen before it and not back to
  // the old input.
  navigation.replace('PixLimitsRequestResult', Object.fromEntries(results));
}

const hintOf = ({ current, pending }: LimitCell) =>
  `Limite atual: ${writeMoney(current)}${pending === undefined ? '' : `. ${PixLimitsTexts.pendingConfimation}: ${writeMoney(pending)}`}`;

/**
 * Kinds without limits are left out, so that no heading stands above an empty section. Loaded gets
 * the same function to tell whether the list is empty.
 */
const sectionsOf = (limits: ByKind<Limits>) =>
  KINDS.map(({ name, title }) => ({ name, title, cells: cellsOf(limits[name]) })).filter(({ cells }) => cells.length);

/** Fields for all limits. Only changed ones are sent to the bank. */
export default function PixLimitsChange({ navigation }: ScreenProps) {
  const query = useAnswer(loadChangeable);
  // Before the limits have loaded, the empty object gives no sections, which keeps the button away
  // until there is a form to submit.
  const isEmpty = sectionsOf(query.data ?? {}).length === 0;
  return (
    <ScreenContainer header="Alterar limites" footer={!isEmpty && <Button label="Continuar" onPressFormBehavior="submit" />}>
      <Loaded query={query} listIn={sectionsOf} empty={{ iconName: 'file-dollar', title: 'Sua conta ainda não tem limites Pix' }}>
        {(limits, sections) => (
          <ScreenForm onSubmit={(typed) => void sendLimits(getUpdatedLimits(limits, typed as unknown as Typed), navigation)}>
            <Note>Uma redução vale na hora. Um aumento vale 24h depois de confirmado em outro canal.</Note>
            {sections.map(({ name, title, cells }) => (
              <Fragment key={title}>
                <SectionHeading>{title}</SectionHeading>
                {cells.map((cell) => (
                  <MoneyField
                    // After a lost answer, the limit may turn out to be the one that was typed.
                    key={`${cell.id} ${cell.current}`}
                    name={fieldOf(name, cell.id)}
                    label={cell.label}
                    hint={query.reloadError ? 'Não foi possível consultar o limite atual' : hintOf(cell)}
                    initialValue={Money.reais(cell.current)}
                    required
                  />
                ))}
              </Fragment>
            ))}
          </ScreenForm>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
