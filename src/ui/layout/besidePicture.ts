/**
 * The text beside a picture or an amount, in a row that wraps: where its longest word has no room, as with large text, it
 * goes below. Only a word longer than the whole line is broken.
 */
export const besidePicture = { flex: '1 1 min-content', minWidth: 0 }
