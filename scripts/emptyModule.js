/** Replaces parts of packages that the client never uses. */
export default undefined
