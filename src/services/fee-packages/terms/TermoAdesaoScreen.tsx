import { TermPage } from './TermPage';

interface Props {
  route: { params: { comprovante: string[] } };
}

/** The contract that was made, line by line. */
export default function TermoAdesaoScreen({ route }: Props) {
  return <TermPage header="Termo de contratação" text={route.params.comprovante.join('\n')} />;
}
