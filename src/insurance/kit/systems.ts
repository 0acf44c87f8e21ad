import { gateway } from '@/core/request';

// The insurer's systems on the gateway.

/** Proposals, policies, endorsements, assistance and claims. */
export const policySystem = gateway('als');
/** Offers and parameters. */
export const relationshipSystem = gateway('kovs-relac');
/** Forms, and the proposals that were made at the bank. */
export const formSystem = gateway('kovs-tvdg-central');
/** Life quotes, and the calls that the insurer makes about them. */
export const lifeSystem = gateway('kovs-vida');
export const autoSystem = gateway('kovs-auto');
/** Home quotes, and the renewal of home policies. */
export const homeSystem = gateway('kovs-residencial');
/** Business quotes. */
export const businessSystem = gateway('kovs-empresarial');
export const customerRegistry = gateway('mci');
/** The dental company's sale. */
export const dentalSystem = gateway('bss-kovdental');
