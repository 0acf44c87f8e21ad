/*
 * Collects the amount, first due date and seller for a simulation, then hands the result to
 * contracting. With a CNPJ, submitting takes two rounds: the first looks up the seller and shows
 * the name, the second simulates. The credit line must be known before its limit and dates can be
 * loaded, and the form appears only after both. Customers without a seller are moved to the same
 * form without the CNPJ, keeping what they have entered.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import { customerText } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { formatCnpj, Money, onlyDigits, writeMoney } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ask } from '@/journeys/asking/ask';
import { DayField } from '@/journeys/day/DayField';
import { Details } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { alertError, run } from '@/journeys/task/run';
import { beginContracting } from '../contracting/flow';
import type { CreditLine } from '../lines/line';
import { CreditPage } from '../shared/CreditPage';
import { NO_LINE, useModality } from './lines';
import { checkAmount, identifyPartner, loadCreditData, nameOf, type Partner, simulateProject } from './simulation';

interface Params {
  codeLine?: number | string;
  /** The seller who sent the customer here. The customer then doesn't need to type the CNPJ. */
  cnpj?: string;
  /**
   * If it is missing, the name of the route decides.
   */
  withCNPJ?: boolean;
  title?: string;
  /** In reais. */
  valorSolicitado?: number;
  /**
   * Used as the chosen day when the form opens, so it is expected in the notation that
   * `withSlashes` gives.
   */
  dataPrimeiraParcela?: string;
}

const WITH_SELLER =
  'Simulando com o CNPJ do vendedor conveniado, podemos lhe oferecer condições personalizadas de taxas, prazos e valores.';
const WITHOUT_SELLER = 'Assim você pode conhecer os prazos, valores e taxas para contratação.';
const GO_WITHOUT = 'Simular sem CNPJ';

/** The customer enters the amount, the first due date and the seller. */
export default function Simulate({ navigation, route }: ScreenProps<Params>) {
  const { params } = route;
  const {
    withCNPJ = route.name !== 'SimulateWithoutCNPJ',
    title = 'Vamos precisar de algumas informações para iniciar a sua simulação.',
  } = params;
  const { query: lines, code, line } = useModality(params.codeLine);
  // Waits for the line. Until the data arrives the limit is 0 and the dates are those of the line,
  // if it has any.
  const query = useAnswer(loadCreditData, code, { enabled: Boolean(line) });
  const {
    limit = 0,
    dataMinimoVencimento = line?.dataMinimoPrimeiroParcela,
    dataMaximoVencimento = line?.dataMaximoPrimeiroParcela,
  } = query.data ?? {};

  // State holds cents while the route holds reais: a parameter of 1500 becomes 150_000 here, and
  // `offerWithoutSeller` turns it back into 1500.
  const [amount, setAmount] = useState(Money.cents(params.valorSolicitado ?? 0));
  const [chosenDue, setChosenDue] = useState(params.dataPrimeiraParcela);
  // A given CNPJ is formatted like a typed one. The comparison with the found seller therefore
  // uses digits only.
  const [cnpj, setCnpj] = useState(params.cnpj ? formatCnpj(params.cnpj) : '');
  const [found, setFound] = useState<Partner>();
  // Stays on the earliest day allowed until the customer chooses another, and returns to it if the
  // field is emptied.
  const firstDue = chosenDue || withSlashes(dataMinimoVencimento);
  // If the CNPJ has been changed, the seller that was found no longer applies.
  const partner = withCNPJ && found?.cnpj === onlyDigits(cnpj) ? found : undefined;

  // Reached from the link and after a refused search. The screen is replaced rather than stacked,
  // so going back doesn't lead to the form with the CNPJ.
  async function offerWithoutSeller(title: string, text: string) {
    if (!(await ask({ title, text, yes: GO_WITHOUT, no: 'Voltar' }))) return;
    navigation.replace('SimulateWithoutCNPJ', {
      ...params,
      withCNPJ: false,
      dataPrimeiraParcela: firstDue,
      valorSolicitado: Money.reais(amount),
    });
  }
  async function goOn(line: CreditLine) {
    // Also applies to a CNPJ given by the route: the field is then locked, but the seller must
    // still be looked up before simulating.
    if (withCNPJ && !partner) {
      // While nothing is known about the seller, customers should rather ask again.
      const tell = (failure: Error) =>
        isRefusedQuestion(failure)
          ? void offerWithoutSeller('Não identificamos o vendedor', customerText(failure))
          : alertError(failure);
      // Returning here leaves the simulation to the next submit, when the customer has seen who
      // the seller is. A search without a result clears the one found before.
      return setFound(await run(() => identifyPartner(cnpj, line), tell));
    }
    const known = await run(() => simulateProject({ line, amount, limit, firstDue, partner }));
    // Without a partner `seller` is undefined. Otherwise it tells whether the CNPJ came with the
    // route or was typed by the customer.
    if (known) beginContracting({ ...known, seller: partner && (params.cnpj ? 'given' : 'typed') }, navigation);
  }

  // In cents, like the limit it is used with: a minimum of 500 reais becomes 50_000. A line
  // without a minimum gives 0.
  const least = Money.cents(line?.valorMinimoOperacao ?? 0);
  // Submitting does nothing until the line is known. If the lines have loaded without a match,
  // NO_LINE is shown. While they are still missing, `Loaded` follows their query with its data
  // blanked, so the fields can't appear before the credit data.
  return (
    <CreditPage
      onSubmit={() => line && void goOn(line)}
      progress={30}
      title={title}
      text={withCNPJ ? WITH_SELLER : WITHOUT_SELLER}
      footer={
        line &&
        query.data && (
          <>
            {/* Placed next to the button, so that it is visible on small phones too. */}
            <Details details={fact('Vendedor', partner && nameOf(partner))} />
            <Button
              label={withCNPJ && !partner ? 'Buscar vendedor' : 'Ver prazos'}
              debounceTime={500}
              onPressFormBehavior="submit"
            />
          </>
        )
      }
    >
      {lines.data && !line ? (
        <Message {...NO_LINE} />
      ) : (
        <Loaded query={line ? query : { ...lines, data: undefined }}>
          {() => (
            <>
              <AmountField
                name="valorSolicitado"
                accessibilityLabel="Valor do projeto"
                initialValue={amount}
                hint={`Valor do projeto, até ${writeMoney(limit)}`}
                check={(cents) => checkAmount(cents, { least, most: limit })}
                onChange={setAmount}
              />
              <DayField
                required
                name="dataPrimeiraParcela"
                label="Primeira parcela"
                first={withSlashes(dataMinimoVencimento)}
                last={withSlashes(dataMaximoVencimento)}
                value={firstDue}
                onChange={setChosenDue}
              />
              {withCNPJ && (
                <TextField
                  required
                  name="cnpj"
                  label="CNPJ do vendedor"
                  type="cnpj"
                  disabled={Boolean(params.cnpj)}
                  value={cnpj}
                  onChangeText={setCnpj}
                />
              )}
              {withCNPJ && !partner && !params.cnpj && (
                <LinkNavigation
                  label="Ainda não tenho um vendedor"
                  onPress={() =>
                    void offerWithoutSeller(
                      'Simular sem o vendedor?',
                      'Sem o CNPJ de um conveniado, valem as taxas normais da linha.',
                    )
                  }
                />
              )}
            </>
          )}
        </Loaded>
      )}
    </CreditPage>
  );
}
