/** The firm that answers for the wallet in Mexico, whatever the edition. */
export const tolvanaMexico = {
  MX_APP_NAME_LONG: 'Tolvana México, S.A. de C.V.',
  MX_ADDRESS_LINE_1: 'Calle del Faro 118, Piso 4',
  MX_ADDRESS_LINE_2: 'Monterrey, N.L. 64000',
}
