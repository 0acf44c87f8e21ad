import { useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { scopedStore } from '@/core/state';
import { TECHNICAL_ERROR_DESCRIPTION_TEXT } from '../shared/errors';
import { tellFailure } from '../shared/tellFailure';
import { isPostalCodeComplete, type Parcel, quoteParcels } from './options';

const SHIPPING_ERROR = {
  title: 'Ocorreu um problema na consulta do CEP.',
  text: TECHNICAL_ERROR_DESCRIPTION_TEXT,
};

/** The last postcode, so that the customer doesn't need to type it again. */
const destination = scopedStore('session', () => ({ postalCode: '' }));

/** Loads the delivery options for a postcode typed by the customer. A coupon can change the price. */
export function useFreight(parcels: Parcel[], navigation: Navigation, coupon?: string) {
  const [postalCode, setPostalCode] = useState(destination.getState().postalCode);
  async function quote() {
    const options = await quoteParcels(postalCode, parcels);
    destination.setState({ postalCode });
    return options;
  }
  const enabled = isPostalCodeComplete(postalCode) && parcels.length > 0;
  const { data, error: failure, isFetching, refetch } = useAskedOnce(quote, { of: [postalCode, parcels, coupon], enabled });
  // biome-ignore lint/correctness/useExhaustiveDependencies: shows each error once
  useEffect(() => {
    if (failure) tellFailure(failure, SHIPPING_ERROR, navigation);
  }, [failure]);

  return {
    postalCode,
    type: setPostalCode,
    options: data,
    isFetching,
    failure,
    refetch,
  };
}
