export type QuietHandle = { focus(): void }

/** For items without a keyboard: a form scrolls to them, and there is nothing more to do. */
export const quietHandle: QuietHandle = { focus: () => undefined }
