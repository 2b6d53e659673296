export const SendMoneyOrderStep = () => null
