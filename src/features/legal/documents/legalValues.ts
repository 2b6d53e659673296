import { confirmationLifetime } from '../../../../contract/confirmationLifetime.ts'
import { idleTime } from '../../../../contract/idleTime.ts'
import {
  adultAge,
  type ByCard,
  cardLimits,
  conversionCharge,
  fees,
  levels,
  limits,
  obrinCodeAmount,
  philippineCashOutFees,
  philippineCashOutShare,
  wrongPasswordsPerHour,
} from '../../../../contract/terms.ts'
import { orvel } from '../../../../editions/orvel/edition.ts'
import { tolvana } from '../../../../editions/tolvana/edition.ts'
import { moneyFormat } from '../../../locale/formats/formatMoney.ts'

/**
 * The values in the legal documents. `{paperCheckFee}` in a text is replaced by the value with this name, in the format
 * of the text's language. Companies, addresses and numbers are invented. Only public authorities and their websites are
 * real.
 */

/** A function gets the locale of the document. */
export type LegalValue = string | number | ((locale: string) => string) | ByVariant

/** For values that differ between card programmes. "default" is for all others. */
export interface ByVariant {
  readonly default: LegalValue
  readonly [variant: string]: LegalValue
}

const dollars = (amount: number) => (locale: string) => moneyFormat(locale, 'USD', true).format(amount)

const byCard = (cents: ByCard): ByVariant => ({
  ...Object.fromEntries(Object.entries(cents).map(([edition, most]) => [edition, dollars(most / 100)])),
  default: dollars(cents.default / 100),
})

/** French uses the singular below 2: "0,20 peso". */
const pesos = (amount: number) => (locale: string) => {
  const digits = amount.toLocaleString(locale, { minimumFractionDigits: Number.isInteger(amount) ? 0 : 2 })
  return `${digits} ${new Intl.PluralRules(locale).select(amount) === 'one' ? 'peso' : 'pesos'}`
}

/** Some places have a Spanish name. */
const place = (name: string, inSpanish: string) => (locale: string) =>
  locale.startsWith('es') ? inSpanish : name

const percent = (share: number) => (locale: string) =>
  share.toLocaleString(locale, { style: 'percent', maximumFractionDigits: 2 })

/** A day such as "2026-03-15", or the month alone: "2026-03". */
const date = (day: string) => (locale: string) =>
  new Date(`${day.padEnd(10, '-01')}T12:00Z`).toLocaleDateString(locale, {
    timeZone: 'UTC',
    year: 'numeric',
    month: 'long',
    day: day.length > 7 ? 'numeric' : undefined,
  })

const hour = (hourOfDay: number) => (locale: string) =>
  locale.startsWith('fr')
    ? `${hourOfDay}\u00a0h`
    : new Date(Date.UTC(2026, 0, 1, hourOfDay)).toLocaleTimeString(locale, {
        timeZone: 'UTC',
        timeStyle: 'short',
      })

const { appSettings } = tolvana
const setting = (key: string) => appSettings[key] ?? key

const plainPesos = (cents: number) => (cents / 100).toLocaleString('en-US', { minimumFractionDigits: 2 })

/** Rows of a table: from, to, fee. */
const cashOutRows = () => {
  const from = [1_00, ...philippineCashOutFees.map(({ upTo }) => upTo + 1)].map(plainPesos)
  const rows = philippineCashOutFees.map(
    ({ fee, upTo }, index) => `| ${from[index]} | – | ${plainPesos(upTo)} | ${plainPesos(fee)} |`,
  )
  const share = percent(philippineCashOutShare)('en-US')
  return [...rows, `| ${from.at(-1)} | – | ABOVE | ${share} of the principal |`].join('\n')
}

/** The cells of a row, one for each level. */
const byLevel = (most: readonly number[]) =>
  most.map((cents) => (cents / 100).toLocaleString('en-US')).join(' | ')

/** One list, so that no name can stand for two values. */
export const legalValues: Readonly<Record<string, LegalValue>> = {
  // The rules of the wallet itself.
  adultAge,
  childAge: 13,
  idleMinutes: idleTime / 60_000,
  wrongPasswordsPerHour,
  accountsPerUser: limits.accountsPerUser,
  /** How long a conversion keeps its rate. */
  rateMinutes: confirmationLifetime / 60_000,

  // The company behind the wallet in all editions, and its partners in the United States.
  operator: setting('APP_NAME_LONG'),
  operatorAddress: `${setting('ADDRESS_LINE_1')}, ${setting('ADDRESS_LINE_2')}`,
  operatorEmail: setting('SUPPORT_EMAIL'),
  operatorPhone: setting('PHONE_NUMBER'),
  operatorWebsite: setting('WEBSITE_URL'),
  governingState: 'Texas',
  smallClaimsCounty: place('Bexar County, Texas', 'condado de Bexar, Texas'),
  /** Keeps the users' balances in the United States. */
  custodialBank: 'Juniper Harbor Bank, N.A.',
  issuingBank: 'Rerari Bank',
  issuingBankState: place('South Dakota', 'Dakota del Sur'),
  issuingBankPrivacyPolicy: 'rerari.example/privacy',
  issuingBankPrivacyDisclosure: 'rerari.example/prepaid/privacy-disclosure',
  /** The pages about the card name it too. */
  cardNetwork: 'Visa',
  reloadLocations: 'readyload.example/locations',
  reloadNetwork: 'ReadyLoad',
  secondReloadNetwork: 'QuickTop',
  /** Carries purchases without a PIN that don't run over the card network. */
  secondDebitNetwork: 'Lanternet',
  atmNetwork: 'FreePoint',
  atmInquiryNetwork: { default: 'FreePoint', tarnel: 'Halyard' },
  atmAcceptanceNetwork: { default: 'Lanternet', tarnel: 'Halyard', quarrin: 'Halyard' },
  clearingAssociation: 'Fairmark Clearing Association',
  arbitrationAssociation: 'Crestwell Arbitration Association',
  platformMaker: 'Pomelo Devices, Inc.',
  platformStore: 'Pomelo App Store',
  otherPlatformMaker: 'Verdant Mobile, LLC',
  carrier: 'BlueMast Wireless',
  otherCarrier: 'Northline Mobile',
  socialNetwork: 'Circlo',
  socialPermissionExample: 'https://developers.circlo.example/permission-dialog.png',

  // The authorities of the United States.
  consumerAgencyPrepaidPage: 'cfpb.gov/prepaid',
  consumerAgencyComplaintPage: 'cfpb.gov/complaint',
  consumerAgencyPhone: '1-855-555-0130',
  depositInsurerPage: 'fdic.gov',
  depositInsurerPrepaidPage: 'fdic.gov/deposit/deposits/prepaid.html',
  insuredAmount: dollars(250_000),
  licensingAgency: 'Illinois Department of Financial and Professional Regulation',

  // Where residents of these states can complain about us.
  alaskaForm: 'https://banking.alaska.example/complaint-form.pdf',
  alaskaFax: '(907) 555-0131',
  alaskaEmail: 'complaints@banking.alaska.example',
  alaskaAddress: '14 Harbor Stair, Juneau, AK 99801',
  alaskaPhone: '(907) 555-0132',
  floridaAddress: '31 Live Oak Square, Tallahassee, FL 32301',
  floridaPhone: '(850) 555-0133',
  illinoisPhone: '(217) 555-0134',

  // Deadlines, periods and amounts of the user agreement.
  supportOpens: hour(9),
  supportCloses: hour(18),
  idleBalanceDays: 180,
  /** After this time, money that nobody has claimed is returned to its sender. */
  returnDays: 30,
  pastDueDays: 90,
  paymentHoldDays: 30,
  longestHoldDays: 180,
  recordYears: 5,
  electronicNoticeHours: 24,
  letterNoticeBusinessDays: 3,
  policyFine: dollars(250),
  arbitrationCosts: dollars(1000),
  smallClaimsLimit: dollars(20_000),
  leastLiability: dollars(100),
  claimYears: 2,

  // The wallet's own fees and limits in the United States.
  paperCheckFee: dollars(fees.paperCheck / 100),
  electronicBillFee: dollars(0),
  bankWithdrawalFee: dollars(fees.bankWithdrawal / 100),
  mexicanCashFee: pesos(fees.mexicanCounter / 100),
  mexicanCashFeeInDollars: dollars(2),
  monthlyFee: dollars(0),
  cardMonthlyFee: dollars(2),
  cardSetUpFee: dollars(0),
  inactivityFee: dollars(0),
  /** For disclosures on paper. A few of them a year are free. */
  paperCopyFee: dollars(1),
  paperCopyDays: 180,
  freePaperCopies: 2,
  purchaseFee: dollars(0),
  customerServiceFee: dollars(0),
  conversionCharge: percent(conversionCharge),
  mostForBill: dollars(limits.mostForBill / 100),
  mostForBillsPerDay: dollars(limits.mostForBillsPerDay / 100),

  level1Single: dollars(levels.US.single[0] / 100),
  level1Day: dollars(levels.US.inDay[0] / 100),
  level1Month: dollars(levels.US.inMonth[0] / 100),
  level1HalfYear: dollars(levels.US.inHalfYear[0] / 100),
  level2Single: dollars(levels.US.single[1] / 100),
  level2Day: dollars(levels.US.inDay[1] / 100),
  level2Month: dollars(levels.US.inMonth[1] / 100),
  level2HalfYear: dollars(levels.US.inHalfYear[1] / 100),
  level3Single: dollars(levels.US.single[2] / 100),
  level3Day: dollars(levels.US.inDay[2] / 100),
  level3Month: dollars(levels.US.inMonth[2] / 100),
  level3HalfYear: dollars(levels.US.inHalfYear[2] / 100),

  leastTransfer: dollars(0.01),
  leastConversion: dollars(limits.leastConversion / 100),
  leastConversionInPesos: pesos(0.36),
  excessiveCount: 100,
  excessiveFee: dollars(0.25),
  excessiveFeeInPesos: pesos(5),

  // The prepaid card's fees and limits, by programme.
  cardMonthlyFeeOfProgramme: {
    default: dollars(2),
    tarnel: dollars(0),
    quarrin: dollars(0),
    orvel: dollars(0),
  },
  purchaseLimit: dollars(2500),
  purchaseDayLimit: dollars(5000),
  purchaseMonthLimit: dollars(10_000),
  atmLimit: dollars(500),
  atmDayLimit: { default: dollars(1530), orvel: dollars(2040) },
  atmMonthLimit: { default: dollars(2550), orvel: dollars(10_200) },
  foreignAtmLimit: dollars(300),
  foreignAtmDayLimit: dollars(300),
  foreignAtmMonthLimit: dollars(1000),
  leastCardToCard: dollars(cardLimits.leastToCard / 100),
  cardToCardLimit: byCard(cardLimits.toCard),
  cardToCardDayLimit: byCard(cardLimits.toCardInDay),
  cardToCardMonthLimit: byCard(cardLimits.toCardInMonth),
  reloadLimit: { default: dollars(500), orvel: dollars(5000) },
  reloadsPerDay: 5,
  reloadDayLimit: { default: dollars(1000), quarrin: dollars(2500), orvel: dollars(40_000) },
  reloadMonthLimit: { default: dollars(5000), orvel: dollars(40_000) },
  mostOnCard: byCard(cardLimits.balance),
  atmFee: dollars(0),
  foreignNetworkAtmFee: dollars(2.5),
  retailerReloadFee: dollars(5.95),
  atmInquiryFee: dollars(0.5),
  atmDeclineFee: dollars(0.5),
  tellerFee: dollars(3),
  foreignTransactionFee: percent(0.03),
  internationalAtmFee: dollars(3),
  internationalInquiryFee: dollars(0.5),
  cardInactivityFee: dollars(2),
  inactivityDays: 90,
  cardReplacementFee: dollars(5),
  expeditedCardFee: dollars(25),
  /** The staffing firm that loads the card. */
  sponsor: { default: '', tarnel: 'Tarnel Staffing', quarrin: 'Quarrin Staffing' },
  sponsorLoadWeekLimit: dollars(5000),
  sponsorLoadMonthLimit: dollars(10_000),
  /** For cash back at shops and cash from tellers together. */
  counterCashMonthLimit: dollars(5000),
  freeTellerWithdrawals: 4,
  freeTellerDays: 30,
  /** How many kinds of fees the short fee table counts without listing them. */
  otherFeeKinds: { default: 5, tarnel: 4, quarrin: 4 },

  // What the user must pay after a card or password is lost, and how long the answer to a reported error may take.
  lossReportBusinessDays: 2,
  lossLiability: dollars(50),
  lateLossLiability: dollars(500),
  errorReportDays: 60,
  errorBusinessDays: 10,
  newAccountDays: 30,
  newAccountErrorBusinessDays: 20,
  errorDays: 45,
  longErrorDays: 90,
  errorResultBusinessDays: 3,

  // How users get a card, look up its transactions and give it back.
  cardArrivalBusinessDays: 5,
  onlineHistoryMonths: 12,
  writtenHistoryMonths: 24,
  changeNoticeDays: 21,
  /** For paying out a closed card's balance by paper check. */
  refundCheckFee: dollars(fees.paperCheck / 100),
  leastRefund: dollars(2),
  cardDecisionBusinessDays: 3,
  expeditedCardBusinessDays: 2,
  retailLoadMinutes: 30,
  depositFaultBusinessDays: 3,
  merchantRefundBusinessDays: 7,
  fuelHold: dollars(100),
  tipHold: percent(0.2),
  holdDays: 7,
  travelHoldDays: 30,
  /** For users who refuse arbitration. In the other programmes they call card services. */
  cardCancellationPhone: { default: '', quarrin: '+1 (520) 555-0152', orvel: '+1 (303) 555-0182' },
  orvelCardPhone: orvel.appSettings.PHONE_NUMBER_DEBIT ?? '',
  orvelCardEmail: orvel.appSettings.SUPPORT_EMAIL_DEBIT ?? '',
  orvelWebsite: orvel.appSettings.WEBSITE_URL ?? '',

  // The company behind the wallet in Mexico, its fees and limits, and the Mexican authorities.
  mexicanFirm: 'Tolvana México, S.A. de C.V., Institución de Fondos de Pago Electrónico',
  mexicanFirmShort: 'Tolvana MX',
  mexicanAddress: `${setting('MX_ADDRESS_LINE_1')}, ${setting('MX_ADDRESS_LINE_2')}`,
  mexicanEmail: 'ayuda@tolvana.example',
  mexicanWebsite: 'tolvana.example/mx',
  mexicanFeesPage: 'tolvana.example/legal/MX/fees-limits',
  mexicanPrivacyPage: 'tolvana.example/legal/MX/privacy-policy',
  clabe: setting('CLABE'),
  clabeBank: setting('CLABE_BANK'),
  mostForMexicanBillFee: pesos(15),
  mostForMexicanBillsPerDay: pesos(limits.mostForMexicanBillsPerDay / 100),
  /** The inflation-indexed unit of account, in pesos. */
  udi: pesos(8.5),
  creditCapInUdis: '3,000 UDIs',
  creditCap: pesos(levels.MX.receivedInMonth[0] / 100),
  foreignCreditCapInUdis: '3,000 UDIs',
  foreignCreditCap: pesos(levels.MX.receivedInMonth[0] / 100),
  cashDayCapInUdis: '1,500 UDIs',
  cashDayCap: pesos(levels.MX.withdrawnInDay[0] / 100),
  transactionsPerMonth: `${levels.MX.transactionsInMonth[0]} (sesenta)`,
  fundsAvailableSeconds: 30,
  mexicanDepositDays: 3,
  /** After this time, cash that nobody has picked up is returned. */
  pickUpDays: 30,
  mexicanChangeNoticeDays: 30,
  mexicanAnswerDays: 45,
  mexicanDate: date('2026-03'),
  consumerCommissionPhones: '55 5555 0135 y 800 555 0136',
  consumerCommissionWebsite: 'www.condusef.gob.mx',
  consumerCommissionEmail: 'asesoria@condusef.example',
  consumerCommissionFailuresEmail: 'fallas@condusef.example',

  // The company behind Obrin, and its fees.
  obrinFirm: 'Obrin Philippines, Inc.',
  obrinBuilding: 'Amihan Building',
  obrinStreet: '18 Sampaguita Avenue',
  obrinCity: 'Barangay Mayumi, Makati City 1226',
  obrinPhone: '(02) 8555 0122',
  obrinMobile: '0917 555 0120',
  obrinSecondMobile: '0918 555 0121',
  obrinEmail: 'support@obrin.example',
  obrinCareEmail: 'help@obrin.example',
  obrinWebsite: 'obrin.example',
  obrinContactPage: 'obrin.example/contact',
  obrinCashOutFees: cashOutRows,
  obrinMessageFee: plainPesos(fees.philippineMessage),
  obrinMostForCashOut: plainPesos(limits.mostForPhilippineCashOut),
  obrinSentInDay: byLevel(levels.PH.sentInDay),
  obrinSentInMonth: byLevel(levels.PH.sentInMonth),
  obrinReceivedInMonth: byLevel(levels.PH.receivedInMonth),
  obrinBalance: byLevel(levels.PH.balance),
  obrinWithdrawnInDay: byLevel(levels.PH.withdrawnInDay),
  obrinWithdrawnInMonth: byLevel(levels.PH.withdrawnInMonth),
  /** From this amount on, a payment needs a code. */
  obrinCodeAmount: pesos(obrinCodeAmount / 100),

  // When each text was last changed.
  userAgreementDate: date('2026-03-16'),
  privacyPolicyDate: date('2026-03-16'),
  obrinDate: date('2026-03-16'),
  cardholderAgreementDate: {
    default: date('2019-04-01'),
    tarnel: date('2019-08'),
    quarrin: date('2019-11'),
    orvel: date('2022-08'),
  },
}
