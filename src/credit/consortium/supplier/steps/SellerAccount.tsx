/*
 * Takes the seller's account and accepts it only after the holder's name has been looked up by CPF
 * or CNPJ and confirmed. What is typed goes to sellerDraft at once, merged field by field, while
 * the checked account is stored separately as seller. For the purpose PURPOSES.NEW the fields are
 * limited to shops.
 */
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { alertError, run } from '@/journeys/task/run';
import { CreditPage } from '../../../shared/CreditPage';
import { SellerFields } from '../../../shared/seller/SellerFields';
import { isRightSeller, readSellerForm, type SellerForm } from '../../../shared/seller/seller';
import { ConsortiumTexts as Texts } from '../../constants';
import { supplierFlow } from '../flow';
import { getSellerName } from '../operations';
import { PURPOSES } from '../purposes';

export default function CreditLetterSellerAccount(props: FlowProps) {
  const { draft, change, next } = useFlow(supplierFlow, props);

  async function submit(form: SellerForm) {
    const account = readSellerForm(form);
    // A string is the message about a wrong entry, and an object is the account that was read.
    if (typeof account === 'string') return alertError(account);
    const holder = await run(() => getSellerName({ numeroCpfCnpj: account.document }));
    // Without a holder there is no name to confirm, so the customer stays on this step.
    if (!holder) return;
    // The name is set after the spread, so the holder's name from the lookup wins over one that
    // the account may carry.
    if (await isRightSeller(holder.nome, account)) await next({ seller: { ...account, name: holder.nome } });
  }

  return (
    <CreditPage
      heading={draft.purpose.nomeTipoPagamento}
      title="Quem vende?"
      text="A conta precisa estar no nome do vendedor."
      onSubmit={(values) => void submit(values as unknown as SellerForm)}
      footer={<Button label={Texts.ADVANCE_TEXT} onPressFormBehavior="submit" />}
    >
      <SellerFields
        draft={draft.sellerDraft}
        onChange={(changes) => change({ sellerDraft: { ...draft.sellerDraft, ...changes } })}
        onlyShops={draft.purpose.codigoTipoPagamento === PURPOSES.NEW}
      />
    </CreditPage>
  );
}
