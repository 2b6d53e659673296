/** Sends the user's questions to customer support. */

import type { Fields } from '../transport/Fields.ts'
import { refuseAs } from '../transport/Refusal.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'

const written = (body: Fields, name: string) =>
  body.optionalText(name) || refuseAs([name], { type: 'any.empty' })

export const ticketsCalls: SignedInCalls = {
  'POST /server/user/tickets': ({ body, edition, host, user }) => {
    host.outbox.ticket(edition, user, {
      title: written(body, 'title'),
      description: written(body, 'description'),
    })
  },
}
