/*
 * Finds the company's contract for slips and shows its data, with a row for each kind of slip
 * list. Without a contract, the page offers to hire one instead and has no button for a new slip.
 * The contract's data goes along to the screens opened from here, and its percentages become the
 * starting instructions of a new slip.
 */
import { customerText, KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Page } from '../shared/Page';
import { BILL_KINDS } from './bills';
import { type CovenantData, findBillCovenant, getCovenantData } from './operations';

/**
 * Has no full stop, because either one or the bank's words in parentheses are added to it.
 */
const ERROR_COVENANT_LIST = 'Não foi possível consultar o convênio';

/** Null if the company has no contract. */
async function loadCovenant(given?: CovenantData) {
  try {
    // A contract passed by the previous screen saves the search for one.
    const covenantData = given ?? (await findBillCovenant()).convenio;
    // Having no contract is a normal answer, not a failure, so it gives null and leads to the
    // empty page.
    return covenantData ? { covenantData, ...(await getCovenantData(covenantData)) } : null;
  } catch (failure) {
    // Must be read before the message is replaced below, or the original words could be lost.
    const text = customerText(failure);
    // A `KovError` is changed in place, so its other members survive; anything else is wrapped in
    // a new one. With the text "Sem acesso", the message ends in "(Sem acesso)".
    throw Object.assign(failure instanceof KovError ? failure : new KovError(text), {
      message: ERROR_COVENANT_LIST + (text ? `  (${text})` : '.'),
    });
  }
}

/** The company's contract for slips, with links to them. */
export default function CovenantSummary({ navigation, route }: ScreenProps<{ covenantData?: CovenantData }>) {
  const given = route.params.covenantData;
  const query = useAnswer(loadCovenant, given);
  // Covers both an answer that hasn't arrived and null. In either case `covenantData` is
  // undefined, which hides the button.
  const { covenantData, percentualJuroMoraTitulo, percentualMultaTitulo } = query.data ?? {};
  // These have no starting date for the fine. `instructionsFor` adds it once the due date is
  // known.
  const instructions = { percentualJuroMoraTitulo, percentualMultaTitulo };
  return (
    <Page
      title="Boletos de cobrança"
      next={
        covenantData && {
          label: 'Emitir boleto',
          onPress: () => navigation.navigate('BillEmission', { covenantData, instructions }),
        }
      }
    >
      <Loaded
        query={query}
        listIn={(covenant) => (covenant ? [covenant] : [])}
        empty={{
          iconName: 'file-document',
          title: 'Sua empresa não tem convênio de cobrança',
          text: 'Com ele você emite e acompanha boletos.',
          action: { label: 'Contratar', opens: 'ContractServices' },
        }}
      >
        {(_, [covenant]) => (
          <>
            <Details
              details={[
                { label: 'Convênio', value: String(covenant.covenantCode) },
                { label: 'Carteira/Variação', value: `${covenant.portfolioCode}/${covenant.variationCode}` },
                { label: 'Modalidade', value: covenant.textModality },
                ...fact(
                  'Tarifa por boleto pago',
                  covenant.valorTarifaBoletoPago !== undefined && inReais(covenant.valorTarifaBoletoPago),
                ),
              ]}
            />
            <CardRows>
              {BILL_KINDS.map(([billType, { title, icon }]) => (
                <NavigationLine
                  key={billType}
                  label={title}
                  prefixIconProps={{ name: icon }}
                  onPress={() => navigation.navigate('BillList', { covenantData: covenant.covenantData, billType })}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </Page>
  );
}
