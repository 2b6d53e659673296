import {
  nonEmptyStringSchema,
  numericStringSchema,
  phoneDigitsSchema,
  positiveIntegerSchema,
} from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { AddRequest, CheckVendorRequest, SearchRequest } from './vendorCalls'
import { vendorCharacters } from './vendorCharacters'

const text = nonEmptyStringSchema.required()
const accountNumber = text.pattern(vendorCharacters.vendorAccountNumber)
const directoryNumber = numericStringSchema.max(20).required()

const searchSchema = j.object<SearchRequest>({
  userID: positiveIntegerSchema.required(),
  vendorAccountNumber: accountNumber,
  vendorName: text.max(128),
  vendorState: text,
})

const addSchema = j.object<AddRequest>({
  // On a bill, the number may be printed in groups.
  billerAccountNo: directoryNumber.replace(/[ -]/g, ''),
  billerID: directoryNumber,
  billerName: text,
  userID: positiveIntegerSchema.required(),
})

const checkVendorSchema = j.object<CheckVendorRequest>({
  userId: positiveIntegerSchema.required(),
  vendorAccountNumber: accountNumber,
  vendorAddress: text.pattern(vendorCharacters.vendorAddress).max(80),
  vendorCity: text.pattern(vendorCharacters.vendorCity).max(60),
  vendorName: text.max(50),
  vendorPhoneNumber: phoneDigitsSchema.length(10).required(),
  vendorState: text,
  vendorZip: text.pattern(vendorCharacters.vendorZip),
})

/** Removes what the user has typed for the other way to add a company. */
const options = { stripUnknown: true }

export const validateSearch = (search: SearchRequest) =>
  j.validate<SearchRequest>(search, searchSchema, options)
export const validateAdd = (vendor: AddRequest) => j.validate<AddRequest>(vendor, addSchema)
export const validateCheckVendor = (vendor: CheckVendorRequest) =>
  j.validate<CheckVendorRequest>(vendor, checkVendorSchema, options)
