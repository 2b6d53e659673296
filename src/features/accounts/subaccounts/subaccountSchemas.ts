import { maximalAccountNameLength } from '../../../../contract/accountNames'
import { SUB_ACCOUNT_TYPE_OPTIONS } from '../../../../contract/enumerations'
import { positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { CreateRequest, RenameRequest } from './subaccountCalls'

const accountNameSchema = j.string().trim().max(maximalAccountNameLength).required()

const subAccountCreateSchema = j.object<CreateRequest>({
  accountName: accountNameSchema,
  accountType: j
    .number()
    .valid(...SUB_ACCOUNT_TYPE_OPTIONS)
    .required(),
  userId: positiveIntegerSchema.required(),
})

const subAccountUpdateSchema = j.object<RenameRequest>({
  accountID: positiveIntegerSchema.required(),
  accountName: accountNameSchema,
  isDuplicateAccountName: j.boolean().invalid(true),
  userId: positiveIntegerSchema.required(),
})

export const validateSubAccountCreate = (account: CreateRequest) =>
  j.validate<CreateRequest>(account, subAccountCreateSchema)

export const validateSubAccountUpdate = (account: RenameRequest) =>
  j.validate<RenameRequest>(account, subAccountUpdateSchema)
