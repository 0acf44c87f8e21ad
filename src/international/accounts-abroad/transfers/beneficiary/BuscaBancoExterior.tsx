/*
 * Searches for banks as the customer types, and returns the chosen one to the beneficiary screen.
 * Once the term is long enough, Found asks for matches and keeps those that suit the kind of
 * transfer in the draft. Choosing a bank puts its code into the draft's beneficiary and goes back
 * to the form.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { SearchField } from '@/design-system/components/field/SearchField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { AbroadScreen, LoadedAbroad } from '../../frame/AbroadScreen';
import { useRotulos } from '../../frame/store';
import { transferFlow } from '../flow';
import { isBankOf, kindOf, type TransferKind } from '../kinds';
import { type BankAbroad, buscarBancos } from '../operations';
import { changedBeneficiary } from './rules';

/**
 * Counted after trimming: " AB " has 2 characters and shows the hint, while "ABC" starts a search.
 */
const LEAST = 3;

/** Searches for a bank abroad by its code or name. */
export default function BuscaBancoExterior(props: FlowProps) {
  const rotulos = useRotulos();
  const { draft, goTo } = useFlow(transferFlow, props);
  const [term, setTerm] = useState('');

  // The SWIFT code is preferred. Using || rather than ?? means that an empty SWIFT code also falls
  // back to the clearing code. The new beneficiary is derived from the old one through
  // changedBeneficiary, not built from scratch.
  const choose = ({ codigoSwiftBanco, codigoCamaraCompensacaoBanco }: BankAbroad) =>
    goTo('TransferenciaEUABeneficiario', {
      beneficiario: changedBeneficiary(draft.beneficiario, {
        textoIdentificadorBanco: codigoSwiftBanco || codigoCamaraCompensacaoBanco,
      }),
    });

  // Found is mounted only for terms of sufficient length, so shorter ones cause no request. It
  // gets the trimmed term, so a space at the end doesn't count as a new search.
  return (
    <AbroadScreen title={rotulos.selecioneBanco}>
      <SearchField placeholder="SWIFT / ABA Code" value={term} onChangeText={setTerm} />
      {term.trim().length < LEAST ? (
        <Paragraph>{rotulos.digiteCodigoBanco}</Paragraph>
      ) : (
        <Found term={term.trim()} kind={kindOf(draft)} onChoose={choose} />
      )}
    </AbroadScreen>
  );
}

interface FoundProps {
  term: string;
  kind: TransferKind;
  onChoose(bank: BankAbroad): void;
}

/**
 * The kind isn't sent with the request, so the filtering has to happen on the answer.
 */
function Found({ term, kind, onChoose }: FoundProps) {
  const rotulos = useRotulos();
  const found = useAnswer(buscarBancos, { busca: term });
  return (
    <LoadedAbroad query={found} isPart>
      {(all) => {
        // The message for no results depends on the filtered list. It therefore also appears if
        // the search found banks but none is right for this kind of transfer.
        const banks = all.filter((bank) => isBankOf(kind, bank));
        // The key joins both codes, since a bank may have just one of them. The description omits
        // a missing code along with its separator.
        return (
          <CardRows empty={{ iconName: 'ui-search', title: rotulos.bancoNaoEncontrado, text: rotulos.confiraCodigoBanco }}>
            {banks.map((bank) => (
              <NavigationLine
                chevron={false}
                key={`${bank.codigoSwiftBanco} ${bank.codigoCamaraCompensacaoBanco}`}
                label={bank.nomeBanco}
                description={[bank.codigoSwiftBanco, bank.codigoCamaraCompensacaoBanco].filter(Boolean).join(' · ')}
                onPress={() => onChoose(bank)}
              />
            ))}
          </CardRows>
        );
      }}
    </LoadedAbroad>
  );
}
