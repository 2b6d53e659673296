import { useContext } from 'react'
import createCard from '../../../../contract/documents/CreatePhotoIdentificationCardNewDetails.graphql'
import type { CreatePhotoIdentificationCardNewDetailsVariables } from '../../../../contract/generated/documents'
import { idTypesIn } from '../../../../contract/idTypeOptions'
import { UserContext } from '../../../core/contexts/contexts'
import { persistentStorage } from '../../../core/services/persistentStorage'
import { useForm } from '../../../ui/forms/useForm'
import { useLeftForm } from '../../../ui/forms/useLeftForm'
import { useSendDocument } from './useSendDocument'

type IdCard = Omit<CreatePhotoIdentificationCardNewDetailsVariables, 'userId'>

export interface IdCardInput {
  readonly typeOfDocument: number | ''
  readonly documentNumber: string
  readonly documentExpirationDate: string
  readonly documentIssueDate: string
  readonly documentCountryIssuer: string
  readonly frontImage: string
  readonly backImage: string
}

export function useIdCardUpload(onSent: () => void) {
  const { address, id: userId } = useContext(UserContext)
  const types = idTypesIn(address.countryCode)

  const noCard: IdCardInput = {
    typeOfDocument: '',
    documentNumber: '',
    documentExpirationDate: '',
    documentIssueDate: '',
    documentCountryIssuer: address.countryCode || 'US',
    frontImage: '',
    backImage: '',
  }
  const form = useForm({
    name: 'document.createPhotoIdCard',
    values: useLeftForm(noCard),
    validate: async (input) => (await import('./validateIdCard')).validateIdCard(input, address.countryCode),
    submit: useSendDocument<IdCard>(createCard, () => {
      if (address.countryCode === 'MX') {
        void persistentStorage.set(`skip.document.verification.modal.${userId}`, 'true')
      }
      form.setValues(noCard)
      onSent()
    }),
  })

  /** Some types are only issued in one country. Dates that are optional for the new type are emptied. */
  const chooseType = (typeOfDocument: number) => {
    const { issuer, optional = [] } = types.find(({ id }) => id === typeOfDocument) ?? {}
    form.setValues({
      ...(issuer && { documentCountryIssuer: issuer }),
      ...Object.fromEntries(optional.map((name) => [name, ''])),
    })
    form.field('typeOfDocument').onChange(typeOfDocument)
  }

  return { chooseType, form, type: types.find(({ id }) => id === form.values.typeOfDocument), types }
}
