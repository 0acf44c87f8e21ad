/** iPhones ask for the permission automatically. */
export const mayLocate = async (): Promise<boolean> => true;

/** Checks without asking the customer. Only Android can tell. */
export const isLocationGranted = async (): Promise<boolean> => false;
