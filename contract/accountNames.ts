/** What the fields take in and the host keeps. */
export const maximalAccountNameLength = 30

// "é" can be written in two ways, which look the same.
const comparable = (name: string) => name.trim().normalize().toLowerCase()

/** Whether people would take two account names for the same. */
export const isSameAccountName = (a: string, b: string) => comparable(a) === comparable(b)
