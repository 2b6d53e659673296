/** What the client's fields let people enter, and the host takes. */

/** Of the words that go with money, or with a refusal to pay. */
export const longestNote = 100
export const longestChatMessage = 256

export const shortestPin = 4
export const longestPin = 8
/** Wrong PINs in a row that end the session. */
export const pinTries = 3

export const newPassword = {
  shortest: 8,
  longest: 16,
  requiredCharacters: /[\d!@#%&_$^*()-]/,
  characterWhitelist: /^[A-Za-z\d!@#%&_$^*()-]*$/,
}

/** A word straight after a dot, unless it is a name after an initial or a usual abbreviation: "J.Cruz", "Sta.Maria". */
const webAddress = /\.\p{Ll}\p{L}|(?<!(^|[\s.])\p{L}|(^|[\s.-])(St[aeo]?|ST[AEO]?|M[aA]|Fco|Gpe))\.\p{L}{2}/u

/** What a user's name must match, by the name of its refusal. Strangers read it in our mails: one line, without a link. */
export const userNameRules = {
  'non-numeric': /^\D*$/,
  'no-address': new RegExp(`^(?!.*(${webAddress.source}))[^/:@\\p{Cc}\\p{Zl}\\p{Zp}]*$`, 'u'),
}

export const longestDocumentNumber = 30
/** Without what no document's number has, and what surrounds one that is copied from elsewhere. */
export const plainDocumentNumber = (text: string) => text.replace(/[^a-z\d '#-]/gi, '')

/** Of each picture that proves who someone is. */
export const maximalPictureBytes = 3 * 1024 ** 2
