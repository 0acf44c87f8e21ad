/*
 * Collects the beneficiary's kind, name, address and city, and writes them into the dossier. The
 * kind is stored as a field of its own, while the other details go into textoComplemento through
 * withComplement. Fields start with what the dossier already holds. What the purpose supplies for
 * an own account, such as the holder or the kind, is not asked again.
 */
import { useState } from 'react';
import { optional, useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { readComplement, withComplement } from '../../complement';
import { ExchangePage } from '../../ExchangePage';
import { SALE_ABROAD } from '../dossier';
import { sendFlow } from '../flow';
import { type OwnNature, recuperarPagadorRecebedor } from '../operations';

/**
 * This text is written to the order's complement for own accounts, so it is data and not a label
 * to be reworded or translated.
 */
const SAME_PERSON = 'TRANSFERÊNCIA ENTRE CONTAS DA MESMA PESSOA NATURAL OU JURÍDICA';

/**
 * Adds isKnown to the request's parameters. loadKinds takes it out again before it calls the
 * exchange system.
 */
type Asked = Parameters<typeof recuperarPagadorRecebedor>[0] & { isKnown: boolean };

/** The purpose usually says what kind of beneficiary it is. Then the customer can go on without the list. */
const loadKinds = async ({ isKnown, ...fields }: Asked) => {
  const kinds = recuperarPagadorRecebedor(fields);
  // If the kind is known, a missing answer becomes an empty list, and the form opens without the
  // choice. If it is unknown, a failure reaches the query, because the customer couldn't give the
  // kind otherwise.
  return isKnown ? ((await optional(kinds)) ?? []) : kinds;
};

/** The beneficiary. For the customer's own accounts, the exchange system usually knows the holder. */
export default function PagadorRecebedorScreen(props: FlowProps) {
  const { draft, next } = useFlow(sendFlow, props);
  const { isOwn, dossier } = draft;
  // For a transfer to somebody else this is undefined, so the name is typed and the list of kinds
  // may appear.
  const own = isOwn ? (draft.nature as OwnNature) : undefined;
  const holder = own?.nomeBeneficiarioFornecedor;
  const { codigoFatoOperacionalCambio = 0 } = dossier;
  const { codigoTipoOperacaoCambial } = SALE_ABROAD;
  // A missing code and a code of 0 both count as unknown.
  const isKnown = Boolean(dossier.codigoTipoPagadorRecebedor);
  const query = useAnswer(loadKinds, { codigoTipoOperacaoCambial, codigoFatoOperacionalCambio, isKnown });
  const known = readComplement(dossier.textoComplemento);
  // The radio buttons compare string ids, so the number is kept as text here and converted back in
  // submit.
  const [kind, setKind] = useState(dossier.codigoTipoPagadorRecebedor?.toString());
  const [name, setName] = useState(known.nmBnfc ?? '');
  const [address, setAddress] = useState(known.txEndBnfc ?? '');
  const [city, setCity] = useState(known.txCidBnfc ?? '');

  function submit() {
    // The fixed text is added for own accounts only. If the holder is known, no name is passed, so
    // the empty name field can't replace the one in the complement.
    const textoComplemento = withComplement(dossier.textoComplemento, {
      txEndBnfc: address.trim(),
      txCidBnfc: city.trim(),
      ...(isOwn && { nmTxFatoOprlCmb: SAME_PERSON }),
      ...(!holder && { nmBnfc: name.trim() }),
    });
    // A selected "3" becomes 3. Without a selection, the code already in the dossier is kept.
    const codigoTipoPagadorRecebedor = kind ? Number(kind) : dossier.codigoTipoPagadorRecebedor;
    void next({ dossier: { ...dossier, codigoTipoPagadorRecebedor, textoComplemento } });
  }

  // The list of kinds is left out if the own nature already has a code, or if there is nothing to
  // list. submit then falls back to the dossier's code.
  return (
    <ExchangePage
      progress={60}
      title={isOwn ? 'Seus dados no destino' : 'Quem vai receber?'}
      text="Escreva como está no banco de destino, sem abreviar."
      onSubmit={submit}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(kinds) => (
          <>
            {!own?.codigoTipoPagadorRecebedor && kinds.length > 0 && (
              <RadioButtonGroup
                name="kind"
                label="Quem recebe é"
                selectedId={kind}
                onSelect={setKind}
                required
                options={kinds.map(({ codigoTipoPagadorRecebedor, textoTipoPagadorRecebedor }) => ({
                  id: String(codigoTipoPagadorRecebedor),
                  label: textoTipoPagadorRecebedor,
                }))}
              />
            )}
            {holder ? (
              <Details details={[{ label: 'Titular', value: holder }]} />
            ) : (
              <TextField
                name="name"
                label="Nome completo ou razão social"
                required
                maxLength={70}
                value={name}
                onChangeText={setName}
              />
            )}
            <TextField name="address" label="Endereço" required maxLength={70} value={address} onChangeText={setAddress} />
            <TextField name="city" label="Cidade" required maxLength={35} value={city} onChangeText={setCity} />
          </>
        )}
      </Loaded>
    </ExchangePage>
  );
}
