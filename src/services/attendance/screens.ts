/*
 * Loads the attendance screens through dynamic imports, all under the same two requirements. The
 * table is then offered again as the content of a module for another bundle, with
 * `AgencySelectionScreen` as its entry.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

export const attendanceScreens = screensFor(['account in reais', 'adult'], {
  ViewEmittedTickets: () => import('./ViewEmittedTickets'),
  AgencySelectionScreen: () => import('./branch/AgencySelectionScreen'),
  AgencySearchResult: () => import('./branch/AgencySearchResult'),
  SchedulingAttendance: () => import('./visit/SchedulingAttendance'),
  ScheduledTicketFromList: () => import('./visit/ScheduledTicketFromList'),
  ConfirmTicketEmission: () => import('./ticket/ConfirmTicketEmission'),
  TicketEmittedFromList: () => import('./ticket/TicketEmittedFromList'),
});

const SCHEDULING_MODULE = 'AttendanceScheduling';
/**
 * The entry below needs `AgencySelectionScreen` by itself. `schedulingModules` puts it back beside
 * the others, so that module holds the same screens as `attendanceScreens`.
 */
const { AgencySelectionScreen, ...others } = attendanceScreens;

/** The attendance screens for a bundle with other content. They start with choosing a branch for an appointment. */
export const schedulingModules = { [SCHEDULING_MODULE]: { AgencySelectionScreen, ...others } };
export const schedulingEntry = { BranchVisit: moduleEntry(SCHEDULING_MODULE, AgencySelectionScreen) };
