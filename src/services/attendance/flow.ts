/*
 * Defines the steps from choosing a branch to confirming, and the draft they fill in. The draft
 * starts with just the type of visit, and goOn adds the branch and the manager choice.
 */
import { defineFlow } from '@/journeys/flow/flow';
import { SchedulingConstants } from './constants';
import type { Agency } from './operations';

export interface AttendanceDraft {
  attendanceType: number;
  /** The chosen branch. */
  agency?: Agency;
  withManager?: boolean;
}

/**
 * Type 1, an appointment, includes the SchedulingAttendance step. Type 2, a ticket for today, has
 * no time to choose.
 */
const isVisit = ({ attendanceType }: AttendanceDraft) => attendanceType === SchedulingConstants.ATENDIMENTO_AGENDADO;

export const attendanceFlow = defineFlow<AttendanceDraft>({
  steps: [
    { name: 'AgencySelectionScreen' },
    { name: 'SchedulingAttendance', applies: isVisit },
    { name: 'ConfirmTicketEmission' },
  ],
});

/** By default, the customer makes an appointment. */
export const draftFrom = ({ attendanceType }: Partial<AttendanceDraft>): AttendanceDraft => ({
  attendanceType: attendanceType ?? SchedulingConstants.ATENDIMENTO_AGENDADO,
});
