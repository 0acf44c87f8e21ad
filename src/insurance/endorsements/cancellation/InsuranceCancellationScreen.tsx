/*
 * Cancels a policy, or shows the contact screen when the product can't be cancelled here or the
 * insurer offers no reasons. The reasons are loaded first; the chosen one, the optional
 * confirmation and the password then lead to `cancelInsurance`. For home insurance the form also
 * asks for the account that receives the refund, and data from the contract is added to the
 * request. On success the customer returns to the central screen of the product.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import type { Values } from '@/design-system/form';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { ACCOUNT_KINDS, AccountFields, type AccountValues, type Bank, mainBanks } from '@/journeys/bank-account';
import { Loaded } from '@/journeys/pages/Loaded';
import type { OptionSection } from '@/ui-kit/choice/option-sections';
import { backToCentral } from '../../kit/exits';
import { QuoteStepHeader } from '../../quote/QuoteScreen';
import ContactUsScreen from '../../quote/served/ContactUsScreen';
import { endorse } from '../endorse';
import type { PolicyKey } from '../operations';
import { cancellationVersionOf, maySelfCancel } from '../versions';
import { CANCELLED, cancelInsurance, fetchCancellationReasons, fetchContractChassis, hasEnded } from './operations';

/**
 * The position in this list is the sorting rank. `indexOf` gives -1 for a code that isn't listed,
 * which would put that bank above '999', and `accountInUse` takes the first bank as its default.
 * Keep the list in step with `mainBanks`.
 */
const ORDER = ['999', '237', '104', '341', '033'];

/** The insurer's main banks, with this bank at the top. */
const refundBanks: OptionSection[] = mainBanks.map((section) => ({
  ...section,
  opcoes: [...section.opcoes].sort((one, other) => ORDER.indexOf(one.valor) - ORDER.indexOf(other.valor)),
}));

/** By default, the money is returned to the account in use. Undefined if the customer has none at this bank. */
export function accountInUse(): AccountValues | undefined {
  const { agencia, conta } = KovUser;
  const tipoConta = KovUser.isContaPoupanca() ? ACCOUNT_KINDS.poupanca : ACCOUNT_KINDS.contaCorrente;
  // Relies on the sorting above: the first option of the first section has to be the bank that
  // holds the account in use.
  return conta ? { banco: refundBanks[0].opcoes[0] as Bank, tipoConta, agencia, conta } : undefined;
}

/** `contract` contains additional fields for the cancellation. */
type Props = ScreenProps<PolicyKey & { contract?: Partial<Parameters<typeof cancelInsurance>[0]> }>;

/** Cancels a policy. The customer chooses one of the insurer's reasons. */
export default function InsuranceCancellationScreen(props: Props) {
  // Decided before `Cancellation` is mounted, so no reasons are requested for a product that can't
  // be cancelled here.
  return maySelfCancel(props.route.params.product) ? <Cancellation {...props} /> : <Contacts {...props} />;
}

/**
 * The contact screen expects the product as `produto`, so the parameters are replaced and not
 * passed through.
 */
const Contacts = ({ route, ...props }: Props) => (
  <ContactUsScreen {...props} route={{ ...route, params: { produto: route.params.product } }} />
);

/** Home insurance is paid for a whole year, so a part of the premium is returned. */
const isYearly = (product: string) => product === 'residencial';

/**
 * Both requests run at the same time. For a product that isn't yearly, `contract` is simply
 * undefined, and spreading it later adds nothing.
 */
async function loadReasons({ proposalId, product }: PolicyKey) {
  const [reasons, contract] = await Promise.all([
    fetchCancellationReasons({ proposalId, product }),
    // The number of the policy already identifies it.
    isYearly(product) ? optional(fetchContractChassis({ proposalId })) : undefined,
  ]);
  return { ...reasons, contract };
}

function Cancellation(props: Props) {
  const { proposalId, product, contract } = props.route.params;
  const isRefunded = isYearly(product);
  const query = useAnswer(loadReasons, { proposalId, product });
  const [chosen, setChosen] = useState<string>();
  // The radio group works with text ids, so a numeric `value` is compared as text: reason 3
  // matches the choice '3'. Undefined until something is chosen.
  const reason = query.data?.reasonList.find(({ value }) => String(value) === chosen);

  async function submit(values: Values) {
    if (!reason) return;
    const { modal } = query.data ?? {};
    const { banco, agencia, conta, tipoConta } = values as unknown as AccountValues;
    // If the answer includes a `modal`, the customer must agree to it before the password is asked
    // for. Declining leaves the form as it was.
    if (modal && !(await ask({ icon: 'ui-warning', critical: true, ...modal }))) return;
    // For other products this is `false`, and spreading `false` adds no fields. The account fields
    // aren't shown then, so `banco` is undefined; the `&&` keeps `banco.valor` from being read.
    const refund = isRefunded && { ...query.data?.contract, banco: banco.valor, agencia, conta, tipoConta };
    // The order of the spreads matters. Fields of the route's `contract` can override the
    // proposal, product and version, but not `motivo`; the refund comes last and wins over them
    // all. `lookUp` reports the same message as a normal success if the policy turns out to have
    // ended, and undefined if not.
    const isDone = await endorse(
      'Cancelar seguro',
      (password) =>
        cancelInsurance(
          { proposalId, product, version: cancellationVersionOf(product), ...contract, motivo: reason.value, ...refund },
          password,
        ),
      { mensagem: CANCELLED, lookUp: async () => ((await hasEnded(proposalId)) ? { mensagem: CANCELLED } : undefined) },
    );
    if (isDone) backToCentral(product);
  }

  // Without a reason to choose, only the insurer's staff can cancel it.
  if (query.data?.reasonList.length === 0) return <Contacts {...props} />;
  // The button appears once the reasons are loaded and has no handler of its own. It submits the
  // form, which is how `submit` receives the values of the account fields.
  return (
    <ScreenContainer
      header="Cancelar seguro"
      footer={query.data && <Button label="Cancelar seguro" kind="critical" disabled={!reason} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={submit}>
        <Loaded query={query}>
          {({ title, reasonListTitle, reasonList }) => (
            <>
              <QuoteStepHeader title={title} />
              <RadioButtonGroup
                label={reasonListTitle}
                options={reasonList.map(({ value, label }) => ({ id: String(value), label }))}
                selectedId={chosen}
                onSelect={setChosen}
              />
              {isRefunded && (
                <>
                  <SectionHeading>Onde receber o valor que sobra</SectionHeading>
                  <AccountFields isHolderKnown banks={refundBanks} initial={accountInUse()} />
                </>
              )}
            </>
          )}
        </Loaded>
      </ScreenForm>
    </ScreenContainer>
  );
}
