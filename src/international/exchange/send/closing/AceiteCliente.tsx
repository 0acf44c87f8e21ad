/*
 * Shows the terms from the draft, or the standard declaration if there are none, and records the
 * acceptance. The flow continues only after gravarAceite has succeeded. Closing the page goes
 * through useLeaving, which receives the dossier's number.
 */
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { tell } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { ReadAndAccept } from '@/journeys/terms/ReadAndAccept';
import { sendFlow } from '../flow';
import { gravarAceite, type Term } from '../operations';
import { useLeaving } from './useLeaving';

/** Used if the terms come without a text. */
const DECLARATION: Term = {
  textoTitulo: 'Declaração do cliente',
  textoTermo: 'Declaro que as informações desta remessa são verdadeiras e que o dinheiro tem origem lícita.',
};

/** The terms that the customer must accept before the confirmation. */
export default function AceiteCliente(props: FlowProps) {
  const { draft, next } = useFlow(sendFlow, props);
  const { listaDoTermo = [], dossier } = draft;
  const { numeroIdentificadorDossieCambio = 0 } = dossier;
  const leave = useLeaving(props.navigation, numeroIdentificadorDossieCambio);
  // An empty list is replaced too, so there is always at least one text to accept.
  const terms = listaDoTermo.length > 0 ? listaDoTermo : [DECLARATION];

  async function accept() {
    // Sends the list from the draft, not the displayed one, so the local declaration is not part
    // of the request.
    const isKept = await run(() => gravarAceite({ numeroIdentificadorDossieCambio, listaDoTermo }));
    if (isKept) await next();
  }

  // The terms are already there, so they are wrapped as a finished query with no error and nothing
  // to fetch again.
  return (
    <ReadAndAccept
      header={<NavbarHeader title="Câmbio" onClose={leave} />}
      query={{ data: terms, error: null, refetch() {} }}
      documentsOf={(list) =>
        list.map(({ textoTitulo, textoTermo }, place) => ({
          id: String(place),
          name: textoTitulo,
          open() {
            tell({ title: textoTitulo, text: textoTermo });
            return true;
          },
        }))
      }
      signLabel="Aceitar e continuar"
      onSign={() => void accept()}
    />
  );
}
