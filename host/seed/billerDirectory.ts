/*
 * Turns a compact table of invented companies into the records that a search for billers returns.
 * The table is converted once, when the module loads, and the rows keep their order.
 */
import type { FoundBiller } from '../../contract/billPay.ts'

/**
 * All six columns are strings, so the compiler won't notice two swapped ones. IDs and zip codes
 * stay text and are never calculated with.
 */
type Row = readonly [id: string, name: string, address: string, city: string, state: string, zip: string]

/** Companies in the United States whose bills can be paid. A company with several offices has a row for each office. */
const rows: readonly Row[] = [
  ['5550100101', 'Juniper Street Apartments', '400 Juniper Street', 'San Antonio', 'TX', '78207'],
  ['5550100102', 'Brightwell Electric', 'PO Box 5550', 'Austin', 'TX', '78701'],
  ['5550100102', 'Brightwell Electric', '12 Lantern Way', 'El Paso', 'TX', '79901'],
  ['5550100103', 'Brightwell Electric Cooperative', '77 Windmill Road', 'Lubbock', 'TX', '79401'],
  ['5550100104', 'Clearbell Mobile', 'PO Box 5551', 'Fresno', 'CA', '93701'],
  ['5550100105', 'Bluebonnet Water', '9 Reservoir Road', 'San Antonio', 'TX', '78205'],
  ['5550100106', 'Tumbleweed Gas', '310 Pipeline Avenue', 'Amarillo', 'TX', '79101'],
  ['5550100107', 'Pecan Grove Auto Loans', '88 Orchard Lane', 'Dallas', 'TX', '75201'],
  ['5550100108', 'Armadillo Insurance', '5 Shell Court', 'Houston', 'TX', '77002'],
  ['5550100109', 'Golden Poppy Power', 'PO Box 5552', 'Sacramento', 'CA', '95814'],
  ['5550100109', 'Golden Poppy Power', '21 Meadow Street', 'San Jose', 'CA', '95113'],
  ['5550100110', 'Redwood Fiber', '640 Canopy Drive', 'Eureka', 'CA', '95501'],
  ['5550100111', 'Heron Bay Water', '3 Marina Road', 'Tampa', 'FL', '33602'],
  ['5550100112', 'Mangrove Power', 'PO Box 5553', 'Miami', 'FL', '33130'],
  ['5550100113', 'Orange Blossom Phone', '14 Grove Street', 'Orlando', 'FL', '32801'],
  ['5550100114', 'Copper Canyon Electric', '250 Mesa Drive', 'Tucson', 'AZ', '85701'],
  ['5550100115', 'Maple Street Gas', '61 Maple Street', 'Albany', 'NY', '12207'],
  ['5550100116', 'Lakeshore Heating', '1200 Pier Road', 'Chicago', 'IL', '60601'],
]

/**
 * The ID names a company, not a row: 5550100102 appears twice, for Austin and El Paso. Code that
 * looks up by ID alone must therefore expect several results, and needs the address to tell the
 * offices apart. The second address line is left empty for each row.
 */
export const billerDirectory = rows.map(
  ([id, name, address, city, state, zip]): FoundBiller => ({
    rpps_biller_id: id,
    biller_name: name,
    biller_address1: address,
    biller_address2: '',
    biller_city: city,
    biller_state: state,
    biller_zip: zip,
  }),
)
