import type { WesternUnionOrder } from '../../contract/westernUnionRecords.ts'
import { obrin } from '../../editions/obrin/edition.ts'

/** Money that was sent from abroad through Western Union, and waits for its receiver. */
export interface WesternUnionTransfer {
  readonly mtcn: string
  readonly cents: number
  readonly receiver: readonly string[]
  /** The error key with which Western Union refuses to pay it out. */
  readonly refusal?: string
  /** When Western Union asks for the reason, although the amount is small. */
  readonly needsReason?: 'at once' | 'at the confirmation'
}

export const westernUnionSender = {
  senderName1: 'Marites',
  senderName2: 'Reyes',
  senderName3: 'Aquino',
  senderAddress1: '8 Harbour Row',
  senderAddress2: '',
  senderCity: 'Singapore',
  senderRegion: 'Singapore',
  senderPostalCode: '018956',
} satisfies WesternUnionOrder

const { brother, demo } = obrin.people

/** The README of the host lists them. */
export const westernUnionTransfers: readonly WesternUnionTransfer[] = [
  { mtcn: '0555010141', cents: 2_500_50, receiver: demo },
  { mtcn: '0555010142', cents: 6_500_00, receiver: demo },
  { mtcn: '0555010143', cents: 1_200_00, receiver: demo, needsReason: 'at once' },
  { mtcn: '0555010144', cents: 1_800_00, receiver: demo, needsReason: 'at the confirmation' },
  { mtcn: '0555010145', cents: 3_000_00, receiver: demo, refusal: 'mtcnHold' },
  { mtcn: '0555010146', cents: 2_000_00, receiver: brother },
]
