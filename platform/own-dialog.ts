/** The system reports the app's return only after the dialog has closed. */
const LATE_REPORT_MS = 500;

let dialogs = 0;

/**
 * Marks the time of a picker or permission dialog that the app opens itself. It can send the app to the background,
 * which is no leave: screens must not reload over what was typed.
 */
export async function duringOwnDialog<T>(run: () => Promise<T>): Promise<T> {
  dialogs += 1;
  try {
    return await run();
  } finally {
    setTimeout(() => {
      dialogs -= 1;
    }, LATE_REPORT_MS);
  }
}

export const isOwnDialogOpen = (): boolean => dialogs > 0;
