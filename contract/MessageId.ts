// Lists all files of texts. The id of a text in any other file doesn't compile.
type StartTexts = typeof import('../src/locale/messages/texts/start/chrome.json') &
  typeof import('../src/locale/messages/texts/start/common.json') &
  typeof import('../src/locale/messages/texts/start/notices.json') &
  typeof import('../src/locale/messages/texts/start/sign-in-validation.json') &
  typeof import('../src/locale/messages/texts/start/sign-in.json')

/**
 * These files join the start texts in `MessageId`, while the host's texts stay out of it. The
 * files are combined with `&` because `keyof` of an intersection holds the keys of all its parts.
 * With `|` it would keep just the keys that all files share, and nearly every id would stop
 * compiling. A key that occurs in two files still counts as one id and raises no error here, so
 * the compiler doesn't report duplicates.
 */
type AppTexts = typeof import('../src/locale/messages/texts/app/accounts.json') &
  typeof import('../src/locale/messages/texts/app/activity.json') &
  typeof import('../src/locale/messages/texts/app/addresses.json') &
  typeof import('../src/locale/messages/texts/app/banks.json') &
  typeof import('../src/locale/messages/texts/app/billpay.json') &
  typeof import('../src/locale/messages/texts/app/cards.json') &
  typeof import('../src/locale/messages/texts/app/chat-support.json') &
  typeof import('../src/locale/messages/texts/app/chrome.json') &
  typeof import('../src/locale/messages/texts/app/common.json') &
  typeof import('../src/locale/messages/texts/app/contacts.json') &
  typeof import('../src/locale/messages/texts/app/convert.json') &
  typeof import('../src/locale/messages/texts/app/countries.json') &
  typeof import('../src/locale/messages/texts/app/dashboard.json') &
  typeof import('../src/locale/messages/texts/app/deposit.json') &
  typeof import('../src/locale/messages/texts/app/device.json') &
  typeof import('../src/locale/messages/texts/app/document-uploads.json') &
  typeof import('../src/locale/messages/texts/app/faqs.json') &
  typeof import('../src/locale/messages/texts/app/identity-documents.json') &
  typeof import('../src/locale/messages/texts/app/identity-vocabularies.json') &
  typeof import('../src/locale/messages/texts/app/identity.json') &
  typeof import('../src/locale/messages/texts/app/legal-menu.json') &
  typeof import('../src/locale/messages/texts/app/onboarding.json') &
  typeof import('../src/locale/messages/texts/app/partners.json') &
  typeof import('../src/locale/messages/texts/app/passwords.json') &
  typeof import('../src/locale/messages/texts/app/paycards.json') &
  typeof import('../src/locale/messages/texts/app/profile-settings.json') &
  typeof import('../src/locale/messages/texts/app/receipts.json') &
  typeof import('../src/locale/messages/texts/app/request-money.json') &
  typeof import('../src/locale/messages/texts/app/security.json') &
  typeof import('../src/locale/messages/texts/app/send-money.json') &
  typeof import('../src/locale/messages/texts/app/sign-up.json') &
  typeof import('../src/locale/messages/texts/app/statements.json') &
  typeof import('../src/locale/messages/texts/app/transaction-rows.json') &
  typeof import('../src/locale/messages/texts/app/transactions.json') &
  typeof import('../src/locale/messages/texts/app/transfer.json') &
  typeof import('../src/locale/messages/texts/app/validation-accounts.json') &
  typeof import('../src/locale/messages/texts/app/validation-banks.json') &
  typeof import('../src/locale/messages/texts/app/validation-billpay.json') &
  typeof import('../src/locale/messages/texts/app/validation-cards.json') &
  typeof import('../src/locale/messages/texts/app/validation-conditions.json') &
  typeof import('../src/locale/messages/texts/app/validation-contacts.json') &
  typeof import('../src/locale/messages/texts/app/validation-deposit.json') &
  typeof import('../src/locale/messages/texts/app/validation-fields.json') &
  typeof import('../src/locale/messages/texts/app/validation-money.json') &
  typeof import('../src/locale/messages/texts/app/validation-onboarding.json') &
  typeof import('../src/locale/messages/texts/app/validation-partners.json') &
  typeof import('../src/locale/messages/texts/app/validation-passwords.json') &
  typeof import('../src/locale/messages/texts/app/validation-profile-support.json') &
  typeof import('../src/locale/messages/texts/app/validation-sign-up.json') &
  typeof import('../src/locale/messages/texts/app/validation-withdraw.json') &
  typeof import('../src/locale/messages/texts/app/vocabularies.json') &
  typeof import('../src/locale/messages/texts/app/welcome.json') &
  typeof import('../src/locale/messages/texts/app/withdraw.json')

/**
 * Kept apart from `MessageId`, so that an id found only here doesn't compile where the client
 * shows a text. The types below take mail and text message names out of these keys by their
 * prefixes, so renaming a key can add or remove a `MailId` or `SmsId`.
 */
type HostTexts = typeof import('../src/locale/messages/texts/host/email-bodies.json') &
  typeof import('../src/locale/messages/texts/host/email-sections.json') &
  typeof import('../src/locale/messages/texts/host/email-subjects.json') &
  typeof import('../src/locale/messages/texts/host/sms-and-permissions.json')

/** The id of a text that the client shows. */
export type MessageId = keyof (StartTexts & AppTexts)

/** What can follow "GROUP." in an id. */
export type NameIn<Group extends string, Id = MessageId> = Id extends `${Group}.${infer Name}` ? Name : never

/** The id of a text in a mail or a text message. */
export type HostTextId = keyof HostTexts

/**
 * `Id` is a type parameter so that the condition is tested for each id separately; ids that don't
 * fit become `never` and vanish from the union. In "Email_Body_Welcome.intro" the name ends at the
 * first dot, which gives "Welcome", and all parts of a body give the same name. The second pattern
 * is wider than whole bodies: "Email_Subject_Welcome" fits it too and gives "Subject_Welcome".
 * Such extra names do no harm, because `MailId` drops names without a subject of their own.
 */
type MailBody<Id = HostTextId> = Id extends `Email_Body_${infer Name}.${string}` | `Email_${infer Name}`
  ? Name
  : never
/**
 * Takes all that follows the prefix, dots included, so "Email_Subject_Welcome" gives "Welcome".
 * `MailId` intersects these names with those of the bodies: "Welcome" is a mail only if
 * "Email_Welcome" or some "Email_Body_Welcome.PART" exists as well. If either half is missing or
 * spelled differently, the name drops out of `MailId`, and code that uses it stops compiling.
 */
type MailSubject<Id = HostTextId> = Id extends `Email_Subject_${infer Name}` ? Name : never

/** A mail that has a subject, "Email_Subject_ID", and a body: "Email_ID", or parts "Email_Body_ID.PART". */
export type MailId = MailSubject & MailBody

/** A text message, "sms.ID". */
export type SmsId<Id = HostTextId> = Id extends `sms.${infer Name}` ? Name : never
