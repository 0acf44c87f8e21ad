/*
 * Asks how the bank in the United States will be identified and puts the chosen form code into the
 * draft. verificaOpcoesDeBanco reads that code later to decide which account fields appear. No
 * request is made here, and a press on a line moves the flow on immediately.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { ExchangePage } from '../../ExchangePage';
import { sendFlow } from '../flow';
import { BankForm } from './bank-forms';

/**
 * The codes must be keys of bankForms, since the account screen looks up its title and fields with
 * them.
 */
const kinds = [
  { code: BankForm.KOV_EUA, label: 'Kov EUA', description: 'A unidade do banco nos Estados Unidos' },
  { code: BankForm.ABA, label: 'Outro banco, pelo código ABA', description: 'Também chamado de routing number ou Fedwire' },
  { code: BankForm.OTHER_US_BANK, label: 'Outro banco, pelo código SWIFT', description: 'Para quem não tem o código ABA' },
];

/** The customer chooses the type of code, because there are several for banks in the United States. */
export default function NovoBeneficiarioBancoEstadosUnidosScreen(props: FlowProps) {
  const { next } = useFlow(sendFlow, props);
  return (
    <ExchangePage progress={65} title="Em qual banco dos Estados Unidos?">
      <CardRows>
        {kinds.map(({ code, ...texts }) => (
          <NavigationLine key={code} {...texts} onPress={() => void next({ codigoControleBancoEstadoUnidos: code })} />
        ))}
      </CardRows>
    </ExchangePage>
  );
}
