/*
 * Lists a company's partners and directors and, below them, the state of its proof of address. The
 * two parts have separate queries, so one can show up while the other is loading or has failed.
 * The document part combines the addresses with the permission to send documents, and
 * getDocumentStatus decides from both which rows appear. People can't be changed here: the empty
 * list points to the branch.
 */
import type { ScreenProps } from '@/core/navigation';
import { fetchAnswer, useAnswer } from '@/core/query';
import { capitalizeWithExceptions, formatDocument } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { refusalOf } from '../addresses/company/actions';
import { hasSendDocumentPermission } from '../addresses/company/operations';
import { getDocumentStatus, getStatusText, isRefused } from '../addresses/company/status';
import { loadAddresses } from '../addresses/query';
import { getPartnersList, type Partner } from './operations';

/**
 * Keyed by codigoNivelParticipacao. The type includes undefined because the bank may send a level
 * that isn't in this table.
 */
const LEVELS: Record<number, string | undefined> = { 1: 'Sócio e dirigente', 2: 'Dirigente', 3: 'Sócio' };

/**
 * Level 3 gives the formatted document followed by "· Sócio". An unknown level leaves the document
 * alone, without a dangling separator.
 */
function describe({ numeroCpfCnpj, codigoNivelParticipacao }: Partner) {
  return [formatDocument(numeroCpfCnpj), LEVELS[codigoNivelParticipacao]].filter(Boolean).join(' · ');
}

async function loadDocuments() {
  // Both answers are needed before a status can be worked out, so a failure of either one shows as
  // an error in the documents part.
  const [places, isAllowed] = await Promise.all([fetchAnswer(loadAddresses), fetchAnswer(hasSendDocumentPermission)]);
  return getDocumentStatus(places, isAllowed);
}

export default function PartnersListScreen({ navigation }: ScreenProps) {
  const query = useAnswer(getPartnersList);
  // Kept apart from the partners' query, so that a problem with addresses or permissions doesn't
  // hide the people.
  const documents = useAnswer(loadDocuments);
  return (
    <ScreenContainer header="Sócios e dirigentes">
      <LoadedRows
        query={query}
        what="os sócios e dirigentes"
        empty={{
          iconName: 'user-information',
          title: 'Nenhum sócio ou dirigente',
          text: 'Para incluir alguém, procure sua agência.',
          action: talkToUs,
        }}
      >
        {(partner) => (
          <SimpleLine
            key={partner.numeroCpfCnpj}
            label={capitalizeWithExceptions(partner.nomeCliente)}
            description={describe(partner)}
            prefixIconProps={{ name: 'ui-user' }}
          />
        )}
      </LoadedRows>
      <Loaded query={documents} what="os documentos">
        {({ address, allowSendNewDocument }) => (
          <CardRows title="Documentos">
            {address && (
              <NavigationLine
                label="Comprovante de endereço"
                value={{ data: getStatusText(address), status: isRefused(address) ? 'negative' : 'default' }}
                onPress={refusalOf(navigation, address)}
              />
            )}
            {allowSendNewDocument && (
              <NavigationLine label="Enviar novo comprovante" onPress={() => navigation.push('RegistrationAddresses')} />
            )}
          </CardRows>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
