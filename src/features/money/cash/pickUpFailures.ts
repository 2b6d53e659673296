import type { MessageId } from '../../../../contract/MessageId'

/** Refusals of a cash pick-up by its partner, with the texts for the user. The withdrawal is then cancelled. */
export const pickUpFailures: Readonly<Record<string, MessageId>> = {
  inactiveLocation: 'Inpamex_Inactive_Location',
  inpamexError: 'Failure_Withdraw_Error',
  overPayoutLimit: 'Inpamex_OverPayout_Limit',
}

export const isPickUpFailure = (key: string) => Object.hasOwn(pickUpFailures, key)
