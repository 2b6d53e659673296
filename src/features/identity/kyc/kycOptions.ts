import type { NameIn } from '../../../../contract/MessageId'

interface KycOption<Group extends string> {
  readonly id: number
  /** The last part of the option's message id. */
  readonly name: NameIn<Group>
  /** No longer offered, because other options cover it. Users who chose it earlier keep it. */
  readonly isFormer?: true
}

// The host stores these ids. Give a new option a new id, and never use an old id again.

/** The texts have the ids "natureOfWork.NAME". */
export const workNatures: readonly KycOption<'natureOfWork'>[] = [
  { id: 1, name: 'Airline_Maritime_Employee' },
  { id: 2, name: 'Art_Entertainment_Media_Sports' },
  { id: 3, name: 'Civil_Government_Employee' },
  { id: 4, name: 'Domestic_Helper' },
  { id: 5, name: 'Driver' },
  { id: 6, name: 'Teacher_Educator' },
  { id: 7, name: 'Hotel_Restaurant_Leisure' },
  { id: 8, name: 'Housewife_Child_Care' },
  { id: 9, name: 'IT_and_Tech_Professional' },
  { id: 10, name: 'Laborer_Agriculture_Construction' },
  { id: 11, name: 'Laborer_Manufacturing_Natural_Resources_Other', isFormer: true },
  { id: 12, name: 'Laborer_Construction', isFormer: true },
  { id: 13, name: 'Laborer_Manufacturing' },
  { id: 14, name: 'Laborer_Oil_Gas_Mining' },
  { id: 15, name: 'Medical_and_Healthcare_Professional' },
  { id: 16, name: 'Non_profit_Volunteer' },
  { id: 17, name: 'Cosmetic_Personal_Care' },
  { id: 18, name: 'Law_Enforcement_Military_Professional' },
  { id: 19, name: 'Office_Professional' },
  { id: 20, name: 'Prof_Svc_Practitioner' },
  { id: 21, name: 'Religious_Church_Servant' },
  { id: 22, name: 'Retail_Sales' },
  { id: 23, name: 'Retired' },
  { id: 24, name: 'Sales_Insurance_Real_Estate_Professional' },
  { id: 25, name: 'Science_Research_Professional' },
  { id: 26, name: 'Security_Guard' },
  { id: 27, name: 'Self_Employed' },
  { id: 28, name: 'Skilled_Trade_Specialist' },
  { id: 29, name: 'Student' },
  { id: 30, name: 'Unemployed' },
  { id: 31, name: 'Other' },
]

/** The texts have the ids "sourceOfFund.NAME". */
export const fundSources: readonly KycOption<'sourceOfFund'>[] = [
  { id: 1, name: 'Savings' },
  { id: 2, name: 'Borrowed_Funds_Loan' },
  { id: 3, name: 'Gift' },
  { id: 4, name: 'Pension_Government_Welfare' },
  { id: 5, name: 'Inheritance' },
  { id: 6, name: 'Charitable_Donations' },
  { id: 7, name: 'Salary_Income' },
  { id: 8, name: 'Cash_Tips' },
  { id: 9, name: 'Sale_of_Goods_Property_Services' },
  { id: 10, name: 'Investment_Income' },
]

/** The texts have the ids "workPositionLevel.NAME". */
export const workPositionLevels: readonly KycOption<'workPositionLevel'>[] = [
  { id: 1, name: 'Entry_Level' },
  { id: 2, name: 'Mid-Level_Supervisory_Management' },
  { id: 3, name: 'Owner' },
  { id: 4, name: 'Senior_Level_Executive' },
]

/** The kinds of work for which the position says something about the income. */
const natureIdsWithLevel: readonly (number | '')[] = [1, 3, 9, 15, 18, 19, 20, 24, 25]

export const natureOfWorkNeedsPositionLevel = (natureOfWork: number | '') =>
  natureIdsWithLevel.includes(natureOfWork)
