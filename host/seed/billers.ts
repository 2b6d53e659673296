import type { BillPayCatalogue } from '../../contract/billPay.ts'

/** Companies whose bills can be paid. The demo users have saved all of those in the United States. */
export const billPayCatalogue = {
  MXproducts: [
    {
      productID: 411,
      service: 'Luz del Valle',
      product: 'Recibo de luz',
      requiredData: 2,
      serviceID: 38,
      amount: 0,
      allowUserAmount: true,
      extProductID: 9411,
    },
    {
      productID: 523,
      service: 'Celular Cumbre',
      product: 'Recarga de 100 pesos',
      requiredData: 1,
      serviceID: 42,
      amount: 100,
      allowUserAmount: false,
      extProductID: 9523,
    },
  ],
  USProducts: [
    {
      billerID: '0027401',
      billerName: 'Juniper Street Apartments',
      billerType: 1,
      state: 'CA',
      accountNo: '418-3',
    },
    {
      billerID: '0031766',
      billerName: 'Brightwell Electric',
      billerType: 1,
      state: 'CA',
      accountNo: '5550 1427 09',
    },
    {
      billerID: '0048215',
      billerName: 'Clearbell Mobile',
      billerType: 1,
      state: 'CA',
      accountNo: '2105550101',
    },
    {
      billerID: '0050038',
      billerName: 'Narra Street Residences',
      billerType: 1,
      state: 'CA',
      accountNo: '27',
    },
    {
      billerID: '0056190',
      billerName: 'Isla Power Cooperative',
      billerType: 1,
      state: 'CA',
      accountNo: '11-0277-4',
    },
    {
      billerID: '0062473',
      billerName: 'Habagat Mobile',
      billerType: 1,
      state: 'CA',
      accountNo: '9175550101',
    },
  ],
} as const satisfies BillPayCatalogue
