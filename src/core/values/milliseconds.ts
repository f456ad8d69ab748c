/** Resolves after a pause. */
export const milliseconds = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));
