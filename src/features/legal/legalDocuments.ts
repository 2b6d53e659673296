/*
 * Maps a locale and a document name to functions that import the text. findLegalDocument goes
 * through a list of locales, takes the first entry under the name, and then picks one function
 * from that entry. A missing entry therefore has a meaning: it sends the search on to the next
 * locale. The keys need two letters, a hyphen and the country in capitals, because the lookup
 * builds them that way and availableCountries cuts off the first three characters.
 */
import type { EditionName } from '../../../editions/editions'
import type { ImportMain } from '../../ui/pages/PageDefinition'

/**
 * A new name also needs a page in documentPages, which must cover the whole union. A text is
 * optional: vipCardholderAgreement has none here, so the lookup returns null for it.
 */
export type LegalDocumentName =
  | 'cardholderAgreement'
  | 'eConsent'
  | 'feesLimits'
  | 'licenses'
  | 'privacyPolicy'
  | 'userAgreement'
  | 'userEnrollmentContract'
  | 'vipCardholderAgreement'

/**
 * The general text is required, so an entry that is found always gives a text. An edition without
 * its own text here gets the general one, and the search doesn't try another locale for it.
 */
interface LegalDocumentEntry {
  readonly text: ImportMain
  /** The texts of editions that can't use the general text. */
  readonly ownTexts?: Readonly<Partial<Record<EditionName, ImportMain>>>
  /** Contains the name of the signed-in user. */
  readonly personalText?: ImportMain
}

type LegalIndex = Readonly<Partial<Record<LegalDocumentName, LegalDocumentEntry>>>

/** There is only one contract for the account in Mexico, so it is used in other countries too. */
const userEnrollmentContract = {
  // With country US and locale fr, neither fr-US nor en-US has this document, so the search
  // reaches es-US and the user gets this Spanish contract.
  text: () => import('./documents/es-MX/userEnrollmentContract.md'),
}

/** All documents by language and country. Each text is loaded when the user opens it. */
export const legalDocuments: Readonly<Record<string, LegalIndex>> = {
  'en-US': {
    cardholderAgreement: {
      text: () => import('./documents/en-US/cardholderAgreement.md'),
      ownTexts: {
        // The query makes this a module of its own, apart from the plain import of the same file.
        tarnel: () => import('./documents/en-US/cardholderAgreement.md?tarnel'),
        quarrin: () => import('./documents/en-US/cardholderAgreement.md?quarrin'),
        // There is no such text under es-US, so this edition gets the general agreement in
        // Spanish.
        orvel: () => import('./documents/en-US/cardholderAgreement.orvel.md'),
      },
    },
    eConsent: {
      text: () => import('./documents/en-US/eConsent.md'),
      ownTexts: { obrin: () => import('./documents/en-US/eConsent.obrin.md') },
    },
    feesLimits: {
      text: () => import('./documents/en-US/feesLimits.md'),
      ownTexts: { obrin: () => import('./documents/en-US/feesLimits.obrin.md') },
    },
    licenses: {
      text: () => import('./documents/en-US/licenses.md'),
      ownTexts: { obrin: () => import('./documents/en-US/licenses.obrin.md') },
    },
    privacyPolicy: {
      text: () => import('./documents/en-US/privacyPolicy.md'),
      ownTexts: { obrin: () => import('./documents/en-US/privacyPolicy.obrin.md') },
    },
    userAgreement: {
      text: () => import('./documents/en-US/userAgreement.md'),
      ownTexts: { obrin: () => import('./documents/en-US/userAgreement.obrin.md') },
    },
  },
  'es-US': {
    cardholderAgreement: {
      text: () => import('./documents/es-US/cardholderAgreement.md'),
      ownTexts: {
        tarnel: () => import('./documents/es-US/cardholderAgreement.md?tarnel'),
        quarrin: () => import('./documents/es-US/cardholderAgreement.md?quarrin'),
      },
    },
    eConsent: { text: () => import('./documents/es-US/eConsent.md') },
    feesLimits: { text: () => import('./documents/es-US/feesLimits.md') },
    licenses: { text: () => import('./documents/es-US/licenses.md') },
    privacyPolicy: { text: () => import('./documents/es-US/privacyPolicy.md') },
    userAgreement: { text: () => import('./documents/es-US/userAgreement.md') },
    userEnrollmentContract,
  },
  'fr-US': {
    eConsent: { text: () => import('./documents/fr-US/eConsent.md') },
    feesLimits: { text: () => import('./documents/fr-US/feesLimits.md') },
    licenses: { text: () => import('./documents/fr-US/licenses.md') },
    privacyPolicy: { text: () => import('./documents/fr-US/privacyPolicy.md') },
    userAgreement: { text: () => import('./documents/fr-US/userAgreement.md') },
  },
  'es-MX': {
    eConsent: { text: () => import('./documents/es-MX/eConsent.md') },
    feesLimits: { text: () => import('./documents/es-MX/feesLimits.md') },
    licenses: { text: () => import('./documents/es-MX/licenses.md') },
    privacyPolicy: { text: () => import('./documents/es-US/privacyPolicy.md') },
    userAgreement: {
      text: () => import('./documents/es-MX/userAgreement.md'),
      // Used only if the caller asks for a personal text, and then it comes before an edition's
      // own text and the general one.
      personalText: () => import('./documents/es-MX/userAgreement.md?personal'),
    },
    userEnrollmentContract,
  },
}

/** The countries that have documents of their own. */
export const availableCountries = [
  ...new Set(Object.keys(legalDocuments).map((locale) => locale.slice(3))),
].toReversed()
