import { htmlEntityCodec } from './htmlEntityCodec'

const messageKeyFromLabel = (label: string) => label.replace(/[ |/,]/g, '_')

/** The message ids of the options in `westernUnionOptions`. */
export const relationshipId = (relationship: string) => `global.${messageKeyFromLabel(relationship)}`
export const transactionReasonId = (reason: string) =>
  `WU_transactionReason_${messageKeyFromLabel(htmlEntityCodec.decode(reason))}`
