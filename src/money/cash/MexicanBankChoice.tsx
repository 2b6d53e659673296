import { Redirect } from '../../ui/pages/router'

/** Pesos are sent from the bank itself, so nothing is left to choose or to type; we only tell how. */
export const MexicanBankChoice = () => <Redirect replace to="/wallet/instructions/deposit/currency/MXN" />
