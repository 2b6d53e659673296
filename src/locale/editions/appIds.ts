export const APP_ID_TOLVANA = 1
export const APP_ID_OBRIN = 2
export const APP_ID_TARNEL = 4
export const APP_ID_QUARRIN = 5
export const APP_ID_LUMACRAFT = 6
export const APP_ID_ORVEL = 8
export const APP_ID_CASEVAULT = 9
