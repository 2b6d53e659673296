export const SendMoneyConfirmStep = () => null
