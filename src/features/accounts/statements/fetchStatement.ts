import type { StatementRequest } from '../../../../contract/StatementData'
import { request } from '../../../core/services/request'

interface StatementAnswer {
  /** 0 without an answer. */
  readonly status: number
  /** The document for "pdf", else the `StatementData` for a file of our own. */
  // biome-ignore lint/suspicious/noExplicitAny: the format that was asked for tells which of the two it is.
  readonly body: any
}

/** Asks the host what happened in a period. The status alone tells how that went. */
export const fetchStatement = (userID: number, statementRequest: StatementRequest) =>
  new Promise<StatementAnswer>((resolve) => {
    const call = request
      .get(`/server/user/${userID}/transactionStatements`)
      .query({ statementParams: JSON.stringify(statementRequest) })
    if (statementRequest.fileFormat === 'pdf') call.responseType('blob')
    call.end((_, response) => resolve({ status: response?.status ?? 0, body: response?.body }))
  })
