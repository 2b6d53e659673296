import { useMessages } from '../../locale/messages/MessagesContext'

interface NamedOption {
  readonly id: number
  /** The last part of the option's message id. */
  readonly name: string
}

type Group = 'natureOfWork' | 'sourceOfFund' | 'userIdType' | 'workPositionLevel'

/** The options of a select, sorted by their texts. The texts have the ids "GROUP.NAME". */
export const useNamedOptions = (group: Group, options: readonly NamedOption[]) => {
  const messages = useMessages()
  return options
    .map(({ id, name }) => ({ value: id, label: messages.textOr(`${group}.${name}`, name) }))
    .sort((a, b) => (a.label < b.label ? -1 : 1))
}
