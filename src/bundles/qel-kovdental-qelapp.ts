/*
 * Builds the dental insurance bundle from a table of entries as scenes and modules for the rest.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { dentalEntry, dentalModules } from '@/insurance/dental/screens';

export default defineBundle({ name: BUNDLES.DENTAL, isBusiness: true, scenes: dentalEntry, modules: dentalModules });
