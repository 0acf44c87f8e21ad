/*
 * Presents an offer in short: the card's face, its description, limit and annuity. The
 * confirmation reuses `limitOf`.
 */
import { inReais } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Details, fact } from '@/journeys/pages/Details';
import { CardFace } from '../pages';
import { cardToCome } from '../store';
import { annuityTextDetail } from './offer';
import type { Offer } from './operations';

/**
 * A limit that is missing or zero becomes an empty value rather than an amount of zero.
 */
export const limitOf = ({ valorLimite }: Offer) => fact('Limite', valorLimite ? inReais(valorLimite) : '');

export const OfferSummary = ({ offer }: { offer: Offer }) => (
  <>
    <CardFace card={cardToCome(offer)} />
    {offer.textoDescricao ? <Paragraph>{offer.textoDescricao}</Paragraph> : null}
    <Details details={[...limitOf(offer), ...fact('Anuidade', annuityTextDetail(offer))]} />
  </>
);
