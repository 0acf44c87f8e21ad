/*
 * Shows one card with its annuity, pictures and benefits, and takes it for the applicant. The card
 * itself arrives as a parameter from the previous screen; only the annuity is loaded here, and it
 * holds back both the description and the button. The due day and the wish for a digital card are
 * kept in state and go to `takeCard` with the card on submit.
 */
import { useState } from 'react';
import { optional, useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { DayPicker } from '@/journeys/day/DayPicker';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TaskScreen } from '../../core/TaskScreen';
import { TASKS } from '../../core/tasks';
import { type TaskProps, useTask } from '../../core/useTask';
import { CardPictures } from './CardPictures';
import { type Annuity, findAnnuity, type Modality } from './operations';
import { diasVencimentoOptions, formatDescription } from './rules';
import { takeCard } from './takeCard';

/** Of a card without an annuity, nothing has to be told. */
async function loadAnnuity({ isFree, ...asked }: Parameters<typeof findAnnuity>[0] & { isFree: boolean }): Promise<Annuity> {
  // `isFree` is split off, so it isn't sent to the bank. The request starts in either case; only
  // the handling of a failure differs.
  const annuity = findAnnuity(asked);
  // For a free card a refusal becomes 0 instalments, which `formatDescription` turns into 'Cartão
  // zero anuidade'. For other cards the error goes through, because nobody should take a card
  // without seeing its cost.
  return isFree ? ((await optional(annuity)) ?? { quantidadeParcelaTitulo: 0 }) : annuity;
}

export default function CardOfferScreen(props: TaskProps<{ modality: Modality }>) {
  const task = useTask(props);
  const { modality, jobList = [] } = task.params;
  const { codigoModalidade, nomeModalidade, listaImagem, listaBeneficio } = modality;
  const query = useAnswer(loadAnnuity, {
    codigoCliente: task.client.mci,
    codigoModalidade,
    isFree: isYes(modality.indicadorSemAnuidade),
  });
  // If the request still has the limit step ahead, that step settles the due day. The picker is
  // then hidden and `dueDay` stays undefined, so no day is passed on that the customer didn't see.
  const isDayAskedLater = jobList.some(({ codigoTarefa }) => codigoTarefa === TASKS.CARD_LIMIT.code);
  const [dueDay, setDueDay] = useState(isDayAskedLater ? undefined : 10);
  const [isDigitalOnly, setDigitalOnly] = useState(false);

  // The button stands in the footer, outside the form, and reaches `onSubmit` through its submit
  // behaviour. It appears only with the annuity, so the card can't be taken while that is loading
  // or has failed.
  return (
    <TaskScreen
      task={task}
      title={nomeModalidade}
      text={query.data && formatDescription(query.data)}
      footer={query.data && <Button label="Quero este cartão" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {() => (
          <ScreenForm onSubmit={() => void takeCard(task, { modality, dueDay, isDigitalOnly })}>
            <CardPictures designs={listaImagem} />
            <CardRows>
              {listaBeneficio?.map((benefit) => (
                <SimpleLine key={benefit} label={benefit} prefixIconProps={{ name: 'check' }} />
              ))}
            </CardRows>
            {!isDayAskedLater && (
              <DayPicker
                name="dueDay"
                label="Dia de vencimento da fatura"
                days={diasVencimentoOptions()}
                value={dueDay}
                onChange={setDueDay}
              />
            )}
            <CardRows>
              <Switch
                label="Quero só o cartão digital"
                description="Sem plástico: você usa pelo celular"
                value={isDigitalOnly}
                onValueChange={setDigitalOnly}
              />
            </CardRows>
          </ScreenForm>
        )}
      </Loaded>
    </TaskScreen>
  );
}
