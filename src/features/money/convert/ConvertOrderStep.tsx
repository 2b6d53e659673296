import { OrderFrame } from '../flow/OrderFrame'
import { ConversionReceiptRows } from './conversionFacts'

export const ConvertOrderStep = () => <OrderFrame name="wallet.convert" Rows={ConversionReceiptRows} />
