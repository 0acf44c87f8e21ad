/*
 * Offers one row for each recipient type that the enterprise at the current place allows. Pressing
 * a row passes that type and the instalment at the same place to `openNewOfType`, which builds a
 * new destination and picks the next screen: the amount if the type is the borrower and their
 * account is already in the draft, otherwise the choice of recipient. An absent list gives no
 * rows, the case that the empty text is for.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { bankIcon } from '@/design-system/icons/bankIcon';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { Assistant, releaseWords } from '../assistant';
import { useEditing } from '../flow';
import { ReleasePage } from '../ReleasePage';
import { enterpriseAt, instalmentAt } from '../request/place';
import { openNewOfType } from './new-destination';

/** The types of recipients that the bank allows for this enterprise. */
export default function SelectionOfAllowedReceiverTypesScreen(props: FlowProps) {
  // If the draft has no place yet, this is the first instalment of the first subcontract of the
  // first enterprise.
  const { operation, place, ...flow } = useEditing(props);
  const { draft } = flow;
  return (
    <ReleasePage hasChanges={draft.hasChanges} progress={60} title="Quem vai receber?">
      <CardRows empty={{ title: 'Ninguém pode receber este crédito agora', action: talkToUs }}>
        {enterpriseAt(operation, place).tiposDestinatariosPermitidos?.map((type) => (
          <NavigationLine
            key={type.codigoTipoDestinatarioPermitido}
            prefixIconProps={{ name: bankIcon(type.nomeIconeExibicao, 'user') }}
            label={type.textoDescricaoTipoDestinatario}
            onPress={() => openNewOfType(type, instalmentAt(operation, place), flow)}
          />
        ))}
      </CardRows>
      <Assistant draft={draft} words={releaseWords.recipientTypes} />
    </ReleasePage>
  );
}
