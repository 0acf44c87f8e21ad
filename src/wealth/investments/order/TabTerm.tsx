/*
 * Shows a fund's terms, the warning about the customer's profile, or both, depending on the
 * route's parameters. The choice becomes a list of parts, and each part becomes one tab. The terms
 * are requested by their own component, while the warning uses only what the route brings along.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import type { ProductType } from '../shared/products';
import { NotFramed } from './NotFramed';
import { type AssetKey, requestTermAdhesion } from './operations';
import type { Framing } from './suitability';

export interface TermParams extends Partial<Framing> {
  product?: Pick<AssetKey, 'textoSubModalidadeInvestimento'>;
  productType?: ProductType;
  /** The fund's terms still have to be signed. */
  showTerm?: boolean;
}

const ADHESION = 'ADESÃO AO FUNDO';

function AdhesionTerm({ codigoFundo }: { codigoFundo: number }) {
  const query = useAnswer(requestTermAdhesion, { codigoFundo });
  return <Loaded query={query}>{(term) => <Paragraph>{term}</Paragraph>}</Loaded>;
}

/** The fund's terms, and the warning about the customer's profile. Uses tabs if there are both. */
export default function TabTerm({ route }: ScreenProps<TermParams>) {
  const { product, showTerm, framedClient, ...notice } = route.params;
  // This element is created even if the terms aren't chosen below. The request is only made once
  // it renders, so a screen with just the warning asks the bank for nothing.
  const term = {
    title: ADHESION,
    heading: ADHESION,
    body: <AdhesionTerm codigoFundo={Number(product?.textoSubModalidadeInvestimento)} />,
  };
  const profile = { title: 'PERFIL DO INVESTIDOR', heading: 'Perfil do investidor', body: <NotFramed {...notice} /> };
  // A suitable investment shows only the terms, whatever `showTerm` says. A missing `framedClient`
  // counts as unsuitable, so the warning appears.
  const parts = framedClient ? [term] : showTerm ? [term, profile] : [profile];
  const tabs = parts.map(({ title, heading, body }) => ({
    title,
    content: (
      <TabPage>
        {parts.length === 1 && <SectionHeading>{heading}</SectionHeading>}
        {body}
      </TabPage>
    ),
  }));
  return (
    <ListScreen header="Termos">
      <Tabs tabs={tabs} />
    </ListScreen>
  );
}
