/** Stands apart, so that the login can ask without loading what operations need. */
export const pendingOperation = {
  /** What waited in the shell is being looked up and opened. */
  isCheckingOperation: false,
};
