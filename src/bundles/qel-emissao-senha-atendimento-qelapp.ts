/*
 * Offers the attendance table, unchanged, as the scenes of its own business bundle.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { attendanceScreens } from '@/services/attendance/screens';

export default defineBundle({ name: BUNDLES.SENHAS, isBusiness: true, scenes: attendanceScreens });
