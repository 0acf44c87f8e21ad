/*
 * Asks for the child's name, CPF and date of birth, and for the kind of plan. Typing goes straight
 * into the sale's draft and the fields read their values back from it, so the screen holds no
 * state of its own. The checks read the draft too, and submitting hands the child on to the next
 * step.
 */
import { DateUtil } from '@/core/date';
import { onlyDigits } from '@/core/text/characters';
import { KovUser } from '@/core/user';
import { TextField } from '@/design-system/components/field/TextField';
import { QuoteScreen, useQuote } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import type { Child, SaleDraft } from '../draft';
import { PlanKind } from '../PlanKind';
import { getYear, isFullName } from '../people';

const DAY = 'DD/MM/YYYY';
const ADULT = 18;

/**
 * The format and future checks come first, so that getYear only gets a day that passed them.
 * "Future" is judged by the server's clock, not the device's. With 17 from getYear the day is
 * accepted, with 18 it is refused.
 */
function birthDayProblem(day: string): string | undefined {
  if (!day || DateUtil.format(day) !== day || DateUtil.isAfter(day, KovUser.serverNow(), DAY))
    return 'Informe uma data de nascimento válida.';
  return getYear(day) < ADULT ? undefined : 'O plano é para quem tem menos de 18 anos.';
}

/** The first step for plans for children. */
export default function ChildScreen(props: FlowProps) {
  const quote = useQuote<SaleDraft>(props);
  const { draft, change } = quote;
  const { child = { name: '', cpf: '', birthDay: '' } } = draft;
  // Merges one field into the child as last rendered, so the other two survive. The name keeps a
  // trailing space until it is submitted: trimming it here would swallow the space typed between
  // two names.
  const describe = (changes: Partial<Child>) => change({ child: { ...child, ...changes } });
  return (
    <QuoteScreen
      quote={quote}
      title="Para quem é o plano?"
      next={{}}
      onSubmit={() => void quote.next({ child: { ...child, name: child.name.trim() } })}
    >
      <TextField
        name="name"
        label="Nome completo da criança"
        maxLength={60}
        value={child.name}
        onChangeText={(name) => describe({ name: name.replace(/ {2,}/g, ' ') })}
        customValidation={() => (isFullName(child.name) ? undefined : 'Informe o Nome completo.')}
      />
      <TextField
        name="cpf"
        label="CPF da criança"
        type="cpf"
        required
        value={child.cpf}
        onChangeText={(cpf) => describe({ cpf: onlyDigits(cpf) })}
        customValidation={() => (child.cpf === draft.personalData.cpf ? 'Informe o CPF da criança, e não o seu.' : undefined)}
      />
      <TextField
        name="birthDay"
        label="Data de nascimento"
        type="date"
        value={child.birthDay}
        onChangeText={(birthDay) => describe({ birthDay })}
        customValidation={() => birthDayProblem(child.birthDay)}
      />
      <PlanKind draft={draft} onChange={change} />
    </QuoteScreen>
  );
}
