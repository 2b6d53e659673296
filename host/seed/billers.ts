/*
 * Supplies the demo data for paying bills: a catalogue of Mexican products and the companies that
 * demo users have already saved. The catalogue is not written out but multiplied from trades,
 * where each company of a trade sells each of its offers. All IDs follow from positions in these
 * lists, so the order of companies and offers is part of the data. The finished list is built once
 * at load, and the lookup by name and the payment reference both work on its entries.
 */
import {
  BILLER_REQUIRED_DATA,
  BILLER_TYPE,
  type BillPayProduct,
  type PaidProduct,
  type USVendor,
} from '../../contract/billPay.ts'

type Offer = Pick<BillPayProduct, 'product' | 'amount' | 'allowUserAmount' | 'requiredData'>

const { BILL_REFERENCE, MOBILE } = BILLER_REQUIRED_DATA

/** The user chooses the amount. `least` is the smallest one. */
const bill = (product: string, least = 0): Offer => ({
  product,
  amount: least,
  allowUserAmount: true,
  requiredData: BILL_REFERENCE,
})
/**
 * The amount can't be changed by the user. A bill reference is asked for unless the caller passes
 * another kind of data, as the top-ups do with a mobile number.
 */
const fixed = (product: string, amount: number, requiredData: number = BILL_REFERENCE): Offer => ({
  product,
  amount,
  allowUserAmount: false,
  requiredData,
})
const topUps = (...amounts: readonly number[]) =>
  amounts.map((amount) => fixed(`Recarga de ${amount} pesos`, amount, MOBILE))
/**
 * The position of a price sets its duration, so prices must be given for 1, 3, 6 and 12 months in
 * that order, and four at most. With 119 and 339 the results are "Suscripción 1 mes" and
 * "Suscripción 3 meses". Only the first one has the singular.
 */
const months = (name: string, ...prices: readonly number[]) =>
  prices.map((price, index) => fixed(`${name} ${[1, 3, 6, 12][index]} ${index ? 'meses' : 'mes'}`, price))

interface Trade {
  /** The companies' ids count up from here, so add new companies at the end. */
  readonly firstID: number
  /**
   * A company's position is added to `firstID`, so inserting or removing one in the middle gives
   * those after it other IDs.
   */
  readonly companies: readonly string[]
  /** What users can pay for at each company. */
  readonly offers: readonly Offer[]
}

/**
 * The ranges of IDs must not overlap. A trade has room for as many companies as there are numbers
 * up to the next `firstID`: the water companies start at 160 and use up to 175, and the next trade
 * starts at 190.
 */
const trades: readonly Trade[] = [
  {
    firstID: 100,
    companies: [
      'Celular Cumbre',
      'Colibrí Móvil',
      'Móvil Pitaya',
      'Red Cenzontle',
      'Chaparral Celular',
      'Bahía Móvil',
      'Telefonía Jacaranda',
      'Oye Móvil',
    ],
    offers: topUps(20, 30, 50, 80, 100, 150, 200, 300, 500),
  },
  {
    firstID: 120,
    companies: ['Cumbre Internet', 'Colibrí Datos', 'Pitaya Datos', 'Cenzontle Datos'],
    offers: [
      fixed('Internet 1 día', 15, MOBILE),
      fixed('Internet 7 días', 60, MOBILE),
      fixed('Internet 15 días', 110, MOBILE),
      fixed('Internet 30 días', 199, MOBILE),
    ],
  },
  {
    firstID: 140,
    companies: [
      'Luz del Valle',
      'Luz de la Sierra',
      'Luz del Golfo',
      'Luz y Fuerza Nopalera',
      'Electricidad del Bajío Nuevo',
      'Energía Tres Ríos',
      'Cooperativa Eléctrica Mezquite',
    ],
    offers: [bill('Recibo de luz')],
  },
  {
    firstID: 160,
    companies: [
      'Aguas del Roble',
      'Aguas de San Isidro',
      'Aguas de la Noria',
      'Aguas del Cenote',
      'Aguas de Villa Encino',
      'Aguas de Puerto Alegre',
      'Agua Potable de Santa Brígida',
      'Agua Potable de El Huizache',
      'Agua Potable de Valle Escondido',
      'Agua Potable de Los Cedros',
      'Agua y Drenaje de Montecillo',
      'Agua y Drenaje de Ciudad Pirul',
      'Agua y Drenaje de Las Lomas',
      'Sistema de Agua Río Hondo',
      'Sistema de Agua Tepozán',
      'Sistema de Agua Laguna Clara',
    ],
    offers: [bill('Recibo de agua', 20), bill('Convenio', 100)],
  },
  {
    firstID: 190,
    companies: [
      'Gas del Altiplano',
      'Gas Natural Copalillo',
      'Gas La Lumbre',
      'Gas Flor de Fuego',
      'Gas Natural del Faro',
      'Gas El Comal',
      'Gas Brasero',
      'Gas Natural Siete Cerros',
    ],
    offers: [bill('Recibo de gas', 50)],
  },
  {
    firstID: 210,
    companies: [
      'Teléfonos del Mirador',
      'Línea Clara',
      'Hogar Conectado',
      'Fibra Ocelote',
      'Fibra Maguey',
      'Internet Papalote',
      'Cable Sonaja',
      'Telecable Arroyo Seco',
      'Voz y Red del Norte',
    ],
    offers: [bill('Teléfono e internet', 10), bill('Solo teléfono', 10)],
  },
  {
    firstID: 230,
    companies: [
      'Tele Quetzal',
      'Antena Lucero',
      'Visión Cometa',
      'Canal Abierto Plus',
      'Satélite Luna Nueva',
    ],
    offers: months('Paquete básico', 169, 479, 899, 1690),
  },
  {
    firstID: 240,
    companies: ['Cine en Casa Butaca', 'Series Palomita', 'Música Marimba', 'Juegos Trompo'],
    offers: months('Suscripción', 119, 339, 659, 1199),
  },
  {
    firstID: 250,
    companies: [
      'Colegio Las Jacarandas',
      'Colegio Benita Robles',
      'Colegio Montecillo',
      'Escuela Bilingüe Girasol',
      'Escuela Primaria El Trébol',
      'Instituto Valle Escondido',
      'Instituto Técnico del Faro',
      'Preparatoria Los Cedros',
      'Universidad Siete Cerros',
      'Universidad del Mirador',
    ],
    offers: [bill('Colegiatura', 300), bill('Inscripción', 500), fixed('Examen de admisión', 450)],
  },
  {
    firstID: 270,
    companies: [
      'Mueblería La Cigarra',
      'Almacenes Doña Tere',
      'Almacenes El Portal',
      'Electrónica Chispa',
      'Zapatería Paso Firme',
      'Motos Venado',
      'Crédito Semilla',
      'Crédito Buen Vecino',
      'Caja Monte Claro',
      'Ropa por Catálogo Amapola',
      'Belleza por Catálogo Orquídea',
    ],
    offers: [bill('Abono a tu crédito', 50)],
  },
  {
    firstID: 290,
    companies: ['Municipio de Montecillo', 'Municipio de Villa Encino', 'Municipio de Ciudad Pirul'],
    offers: [bill('Predial', 100), bill('Multas de tránsito', 50), fixed('Acta de nacimiento', 96)],
  },
  {
    firstID: 300,
    companies: ['Paso Libre Autopistas', 'Telepeaje Correcaminos'],
    offers: [fixed('Saldo de 200 pesos', 200), fixed('Saldo de 500 pesos', 500)],
  },
  {
    firstID: 310,
    companies: ['Seguros Ceiba', 'Seguros Buen Amparo'],
    offers: [fixed('Seguro de vida, 1 mes', 85)],
  },
  {
    firstID: 320,
    companies: ['Hogar Ahuehuete', 'Vivienda Raíces'],
    offers: [bill('Mensualidad de tu casa', 500)],
  },
]

/** Everything that users can pay for in Mexico. */
export const mexicanProducts: readonly BillPayProduct[] = trades.flatMap(({ companies, firstID, offers }) =>
  companies.flatMap((service, index) =>
    offers.map((offer, place) => {
      // Colibrí Móvil is second in a trade that starts at 100, so its service ID is 101. Its third
      // offer, the top-up of 50 pesos, gets 101 * 100 + 2 + 1 = 10103, and the external ID
      // 9010103. A company can have up to 99 offers before its IDs run into those of the next one.
      // New offers belong at the end of a list, because the ones after an insertion would change
      // their IDs.
      const serviceID = firstID + index
      const productID = serviceID * 100 + place + 1
      return { productID, serviceID, service, ...offer, extProductID: 9_000_000 + productID }
    }),
  ),
)

/**
 * Both names must match exactly, including accents and capitals. A misspelled name throws at once
 * instead of passing undefined on to the caller.
 */
export const mexicanProduct = (service: string, product: string) => {
  const found = mexicanProducts.find((one) => one.service === service && one.product === product)
  if (!found) throw new Error(`${service} doesn't sell "${product}".`)
  return found
}

/**
 * Builds JSON and then writes each double quote as an HTML entity, so a reader has to turn the
 * entities back before parsing. For the electricity bill of Luz del Valle the text starts with
 * {&quot;productID&quot;:14001,&quot;serviceID&quot;:140. A quote inside `data` is escaped by JSON
 * first, so its backslash remains in front of the entity.
 */
export const mexicanReference = ({ productID, requiredData, serviceID }: BillPayProduct, data: string) =>
  JSON.stringify({ productID, serviceID, requiredData, data } satisfies PaidProduct).replaceAll('"', '&quot;')

/**
 * In the lists below, the companies paid electronically have a `serviceID`, and the one paid by
 * check has none, so code that reads it must allow for undefined. There are lists for USD and PHP
 * only, and a lookup with another currency finds nothing.
 */
const { BY_CHECK, ELECTRONIC } = BILLER_TYPE

/** The companies that the demo users have saved, by the users' currency. */
export const demoBillers: Readonly<Record<string, readonly USVendor[]>> = {
  USD: [
    {
      billerID: '0027401',
      billerName: 'Juniper Street Apartments',
      billerType: ELECTRONIC,
      state: 'TX',
      accountNo: '418-3',
      serviceID: 801,
    },
    {
      billerID: '0031766',
      billerName: 'Brightwell Electric',
      billerType: ELECTRONIC,
      state: 'TX',
      accountNo: '5550 1427 09',
      serviceID: 802,
    },
    {
      billerID: '0048215',
      billerName: 'Clearbell Mobile',
      billerType: ELECTRONIC,
      state: 'CA',
      accountNo: '2105550101',
      serviceID: 803,
    },
    {
      billerID: '0071120',
      billerName: 'Magnolia Child Care',
      billerType: BY_CHECK,
      state: 'TX',
      accountNo: 'Morning group 12',
    },
  ],
  PHP: [
    {
      billerID: '0050038',
      billerName: 'Narra Street Residences',
      billerType: ELECTRONIC,
      state: 'CA',
      accountNo: '27',
      serviceID: 811,
    },
    {
      billerID: '0056190',
      billerName: 'Isla Power Cooperative',
      billerType: ELECTRONIC,
      state: 'CA',
      accountNo: '11-0277-4',
      serviceID: 812,
    },
    {
      billerID: '0062473',
      billerName: 'Habagat Mobile',
      billerType: ELECTRONIC,
      state: 'CA',
      accountNo: '9175550101',
      serviceID: 813,
    },
  ],
}
