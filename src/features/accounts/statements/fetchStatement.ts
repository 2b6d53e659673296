import type { StatementRequest } from '../../../../contract/StatementData'
import { request } from '../../../core/services/request'

interface StatementAnswer {
  /** 0 if no answer came. */
  readonly status: number
  /**
   * The document for "pdf", otherwise the `StatementData` from which the client makes the file. Null if neither came.
   */
  // biome-ignore lint/suspicious/noExplicitAny: the format that was asked for tells which of the two it is.
  readonly body: any
}

/** A gateway may send a page of its own with status 200. It must not be saved as a statement. */
const isStatement = async (body: StatementAnswer['body']) =>
  body instanceof Blob ? (await body.slice(0, 4).text()) === '%PDF' : Boolean(body?.user)

/** Asks the host for the transactions of a period. */
export const fetchStatement = (userID: number, statementRequest: StatementRequest) =>
  new Promise<StatementAnswer>((resolve) => {
    const call = request
      .get(`/server/user/${userID}/transactionStatements`)
      .query({ statementParams: JSON.stringify(statementRequest) })
    if (statementRequest.fileFormat === 'pdf') call.responseType('blob')
    call.end(async (_, response) => {
      const body = (await isStatement(response?.body)) ? response?.body : null
      resolve({ status: response?.status ?? 0, body })
    })
  })
