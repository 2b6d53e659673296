/**
 * For the text beside a picture or an amount, in a row that can wrap. If the text's longest word has no room, as with
 * large text, the text moves below. A word is only broken if it is longer than the whole line.
 */
export const besidePicture = { flex: '1 1 min-content', minWidth: 0 }
