import { TermPage } from './TermPage';

interface Props {
  route: { params: { comprovante: string[] } };
}

/** The text of the customer's contract. */
export default function TermoAdesaoScreen({ route }: Props) {
  return <TermPage header="Termo de contratação" text={route.params.comprovante.join('\n')} />;
}
