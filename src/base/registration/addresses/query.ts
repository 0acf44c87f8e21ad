import { findAddresses } from './operations';

export const addresses = { queryKey: ['registration addresses'], queryFn: () => findAddresses() };
