/*
 * Shows an investment for confirmation and hands the order back to the caller. The answer of
 * `useFraming` for the given assets decides which warning, term lines and checkbox text appear,
 * and whether the button works. That same answer goes to the term screen and to `onConfirm`, so
 * the caller gets the result the customer saw.
 */
import { type ReactNode, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { upperFirst } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { type Detail, Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { getProductType } from '../shared/products';
import { type Framing, type NamedAsset, needsAdhesion, useFraming } from './suitability';
import type { TermParams } from './TabTerm';

interface Props {
  navigation: Navigation;
  movement: Movement;
  details: Detail[];
  /** A single product, or all products of a plan. */
  assets: NamedAsset[];
  /** Replaces the movement's label if the button only leads to the payment. */
  label?: string;
  /** Sends the order, and then calls `afterInvesting(framing)`. */
  onConfirm(framing: Framing): void;
  /**
   * Shown between the details and the terms, outside `Loaded`, so it doesn't wait for the query.
   */
  children?: ReactNode;
}

const AGREED = 'agreed';
const ADHESION_TERMS = 'Termo de adesão';
const INVESTOR_PROFILE = 'Perfil do investidor';

/**
 * Builds the checkbox text from two independent questions: are there adhesion terms, and does the
 * investment suit the profile? Undefined means that there is nothing to accept, which happens only
 * for a framed client without terms. An unframed client without terms whose check was refused gets
 * "Quero investir mesmo assim"; with terms, the same decision follows "Aceito as condições de
 * adesão e".
 */
function agreementOf(hasTerms: boolean, { framedClient, isUnchecked }: Framing): string | undefined {
  if (framedClient) return hasTerms ? 'Li e aceito as condições de adesão' : undefined;
  const decision = isUnchecked ? 'quero investir mesmo assim' : 'quero investir fora do meu perfil';
  return hasTerms ? `Aceito as condições de adesão e ${decision}` : upperFirst(decision);
}

/**
 * The confirmation before an investment. Customers can only continue once the bank has said if it suits their profile, or
 * refused to check it, and they have accepted what that requires.
 */
export function InvestConfirmation({ navigation, movement, details, assets, label, onConfirm, children }: Props) {
  const query = useFraming(assets);
  // A single flag covers the whole agreement, even if it joins the terms and the profile decision.
  const [isAgreed, setAgreed] = useState(false);
  const framing = query.data;
  // Feeds both the checkbox text and the term lines, so customers are asked to accept adhesion
  // terms exactly when at least one line opens them.
  const unsigned = assets.filter(({ asset }) => needsAdhesion(asset));
  // Undefined while the query has no data, but also when nothing needs accepting. The button
  // therefore tests `framing` separately; otherwise it would be enabled during loading.
  const agreement = framing && agreementOf(unsigned.length > 0, framing);

  // Called with an asset for its adhesion terms, and without one for the investor profile. In the
  // second case `product` and `productType` are undefined and `showTerm` is false. The key is the
  // asset's code because several products of a plan share one title; the profile line has no asset
  // and falls back to its title.
  const termLine = (title: string, found: Framing, { asset, name }: Partial<NamedAsset> = {}) => {
    const productType = asset && getProductType(asset.codigoProdutoInvestimentoFinanceiro);
    const params: TermParams = { ...found, product: asset, productType, showTerm: Boolean(asset) };
    return (
      <NavigationLine
        key={asset?.codigoAtivoFinanceiro ?? title}
        label={title}
        description={assets.length > 1 ? name : undefined}
        prefixIconProps={{ name: 'file-document' }}
        onPress={() => navigation.push('TabTerm', params)}
      />
    );
  };

  return (
    <ScreenContainer
      header="Confirmar investimento"
      footer={
        <Button
          label={label ?? actionOf(movement)}
          disabled={!framing || (!!agreement && !isAgreed)}
          onPress={() => framing && onConfirm(framing)}
        />
      }
    >
      <AmountHead {...headOf(movement)} />
      <Details details={details} />
      {children}
      <Loaded query={query} what="os termos deste investimento">
        {(found) => (
          <>
            {!found.framedClient && (
              // Customers who have declined the questionnaire have no profile. Only the bank's text says so.
              <Note>
                {found.dataClientNotFraming.descricaoEnquadramento ||
                  'Este investimento não é adequado ao seu perfil de investidor.'}
              </Note>
            )}
            <CardRows title="Antes de investir">
              {unsigned.map((each) => termLine(ADHESION_TERMS, found, each))}
              {!found.framedClient && !found.isUnchecked && termLine(INVESTOR_PROFILE, found)}
            </CardRows>
            {agreement && (
              <CheckboxGroup
                options={[{ id: AGREED, label: agreement }]}
                checkedIds={new Set(isAgreed ? [AGREED] : [])}
                onCheck={(ids) => setAgreed(ids.has(AGREED))}
              />
            )}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
