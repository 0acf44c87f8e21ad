import { KovError } from '@/core/errors';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { BankField } from '@/journeys/bank-account';
import { Note } from '@/journeys/pages/Note';
import { alertError } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { postSeller } from '../operations';
import { refreshProposals } from '../queries';
import type { ProposalDetails } from '../records';
import { attempt, ErrorSheets } from '../sheets';
import { type PaperProps, paperRoute } from './routes';
import { findSellerName, readSellerForm, type SellerForm, sellerBanks, useSellerDraft } from './seller';

const kinds = [
  { id: 'company', label: 'Loja' },
  { id: 'person', label: 'Pessoa' },
];

export default function SellerScreen({ navigation, route }: PaperProps) {
  const { proposal, seller } = route.params;
  const { proposalNumber } = proposal;
  const { kind, bank, typed, change } = useSellerDraft(proposalNumber, seller);
  const field = (name: string, label: string) => ({
    name,
    label,
    required: true,
    value: typed[name] ?? '',
    onChangeText: (text: string) => change({ typed: { ...typed, [name]: text } }),
  });

  function goOn(now: ProposalDetails) {
    void refreshProposals();
    const { name, params } = now.documentResend
      ? paperRoute(now)
      : { name: 'VehicleCreditResult', params: { sent: 'seller', proposal: now } };
    navigation.replace(name, params);
  }

  function submit(form: SellerForm) {
    const account = readSellerForm(form);
    if (typeof account === 'string') return alertError(new KovError(account));
    const sheet = { id: ErrorSheets.SELLER, navigation };
    void attempt(
      sheet,
      () => findSellerName(account.document),
      async ({ name }) => {
        const isRight = await askInSheet({
          id: 'BOTTOM_SHEET_CONFIRM_SELLER_ID',
          title: `O vendedor é ${name}?`,
          text: `O pagamento irá para ${account.bankName}, agência ${account.agency}, conta ${account.account}.`,
          yes: 'Confirmar vendedor',
          no: 'Corrigir',
        });
        if (isRight) await attempt(sheet, () => postSeller({ proposalNumber, ...account }), goOn);
      },
    );
  }

  return (
    <CreditPage
      heading={`Proposta ${proposalNumber}`}
      title="Quem vende o veículo?"
      text="A conta precisa estar no nome do vendedor."
      onSubmit={(values) => submit(values as SellerForm)}
      footer={<Button label="Continuar" width="auto" onPressFormBehavior="submit" />}
    >
      {proposal.reason ? <Note>{proposal.reason}</Note> : null}
      {/* Only shops sell new vehicles. */}
      {!proposal.isNewVehicle && (
        <SelectButtons
          label="Vendedor"
          options={kinds}
          checkedIds={new Set([kind])}
          onSelect={([chosen]) => chosen && change({ kind: chosen })}
        />
      )}
      {kind === 'person' ? (
        <TextField key="cpf" {...field('kovpickerCpf', 'CPF do vendedor')} type="cpf" />
      ) : (
        <TextField key="cnpj" {...field('kovpickerCnpj', 'CNPJ do vendedor')} type="cnpj" />
      )}
      <BankField
        formID="bank"
        initial={bank}
        onChange={(chosen) => change({ bank: chosen })}
        otherBanks={sellerBanks}
        missing="Escolha o banco do vendedor."
      />
      <TextField {...field('kovpickerAgency', 'Agência sem dígito')} type="digits" maxLength={5} />
      <TextField {...field('kovpickerAccount', 'Conta com dígito')} type="account" />
    </CreditPage>
  );
}
