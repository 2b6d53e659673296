/** Stands in the place of what the client never uses, but its packages bring. */
export default undefined
