/** In characters. The form fields take no more, and the host refuses longer names. */
export const maximalAccountNameLength = 30

// "é" has two Unicode forms, which look the same.
const comparable = (name: string) => name.trim().normalize().toLowerCase()

/** Whether users could confuse the two account names. */
export const isSameAccountName = (a: string, b: string) => comparable(a) === comparable(b)
