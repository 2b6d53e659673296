import { useFormatMessage } from '../locale/messages/MessagesContext'

interface NamedOption {
  readonly id: number
  /** The end of its message id. */
  readonly name: string
}

/** What a select offers, by the shown names. Their texts are "GROUP.NAME". */
export const useNamedOptions = (group: string, options: readonly NamedOption[]) => {
  const formatMessage = useFormatMessage()
  return options
    .map(({ id, name }) => ({ value: id, label: formatMessage(`${group}.${name}`) }))
    .sort((a, b) => (a.label < b.label ? -1 : 1))
}
