import type { MessageId } from '../../../../contract/MessageId'

/** Why a partner could not take on a cash pick-up, which is cancelled then, with what the user is told. */
export const pickUpFailures: Readonly<Record<string, MessageId>> = {
  inactiveLocation: 'Inpamex_Inactive_Location',
  inpamexError: 'Failure_Withdraw_Error',
  overPayoutLimit: 'Inpamex_OverPayout_Limit',
}

export const isPickUpFailure = (key: string) => Object.hasOwn(pickUpFailures, key)
