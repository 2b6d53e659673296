/** Whether this error of `loadJs` says that a new release has deleted a file of this client. */
export const isFileGone = (error: unknown) => error instanceof DOMException && error.name === 'NotFoundError'

/** Shows a notice that asks the user to reload. `main.tsx` listens to this event. */
export const offerReload = () => dispatchEvent(new Event('outdated'))
