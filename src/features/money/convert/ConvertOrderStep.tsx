import { OrderFrame } from '../flow/OrderFrame'
import { ConversionReceiptRows } from './conversionFacts'

export const ConvertOrderStep = () => (
  <OrderFrame id="convert-currency-order" name="wallet.convert" Rows={ConversionReceiptRows} />
)
