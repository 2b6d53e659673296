/** Limits that both the client's form fields and the host apply. */

/** In characters, for the message with a payment or request and for the reason of a rejection. */
export const longestNote = 100
export const longestChatMessage = 256

export const shortestPin = 4
export const longestPin = 8
/** After this many wrong PINs in a row the host ends the session. */
export const pinTries = 3

export const newPassword = {
  shortest: 8,
  longest: 16,
  requiredCharacters: /[\d!@#%&_$^*()-]/,
  characterWhitelist: /^[A-Za-z\d!@#%&_$^*()-]*$/,
}

/**
 * Matches what looks like a web address: letters right after a dot. Allows names after an initial or a common
 * abbreviation, such as "J.Cruz" and "Sta.Maria".
 */
const webAddress = /\.\p{Ll}\p{L}|(?<!(^|[\s.])\p{L}|(^|[\s.-])(St[aeo]?|ST[AEO]?|M[aA]|Fco|Gpe))\.\p{L}{2}/u

/**
 * Patterns that a user's name must match, by the error type of the refusal. The name appears in mails to strangers, so
 * it must be a single line without a link.
 */
export const userNameRules = {
  'non-numeric': /^\D*$/,
  'no-address': new RegExp(`^(?!.*(${webAddress.source}))[^/:@\\p{Cc}\\p{Zl}\\p{Zp}]*$`, 'u'),
}

export const longestDocumentNumber = 30
/** Removes characters that no document number has. They often come along when a number is copied and pasted. */
export const plainDocumentNumber = (text: string) => text.replace(/[^a-z\d '#-]/gi, '')

/** For each picture of an identity document, a signature or the user's face. */
export const maximalPictureBytes = 3 * 1024 ** 2
