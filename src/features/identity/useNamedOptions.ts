import { useMessages } from '../../locale/messages/MessagesContext'

interface NamedOption {
  readonly id: number
  /** The end of its message id. */
  readonly name: string
}

type Group = 'natureOfWork' | 'sourceOfFund' | 'userIdType' | 'workPositionLevel'

/** What a select offers, by the shown names. Their texts are "GROUP.NAME". */
export const useNamedOptions = (group: Group, options: readonly NamedOption[]) => {
  const messages = useMessages()
  return options
    .map(({ id, name }) => ({ value: id, label: messages.textOr(`${group}.${name}`, name) }))
    .sort((a, b) => (a.label < b.label ? -1 : 1))
}
