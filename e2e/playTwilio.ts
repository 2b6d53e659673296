import type { WebSocketRoute } from 'playwright-core'
import type { App } from './startApp'

type Fields = Readonly<Record<string, unknown>>

const api = 'https://api.twilio.example'
const roster = 'CH1.roster'
const messages = 'CH1.messages'

/** A frame begins with the length of its header. The header contains the length of the body. */
const frameOf = (header: Fields, body?: Fields) => {
  const text = body ? JSON.stringify(body) : ''
  const head = JSON.stringify({ ...header, payload_size: Buffer.byteLength(text) })
  return Buffer.from(`TWILSOCK V3.0 ${Buffer.byteLength(head)}\r\n${head}\r\n${text}`)
}

const partsOf = (frame: Buffer) => {
  const start = frame.indexOf('\r\n') + 2
  const end = start + Number(frame.toString('utf8', 0, start).split(' ')[2])
  return {
    header: JSON.parse(frame.toString('utf8', start, end)),
    body: JSON.parse(frame.toString('utf8', end + 2) || '{}'),
  }
}

/**
 * Simulates Twilio's server for Twilio's own package: a socket for all calls, and records that report their changes.
 * There is one conversation, which the API host opens. The other user has already written `count` messages in it.
 */
export const playTwilio = async ({ page }: App, count: number) => {
  const records = new Map<string, Map<unknown, Fields>>([
    ['me', new Map(['friendlyName', 'attributes'].map((key) => [key, { value: '{}' }]))],
    ['mine', new Map()],
    [roster, new Map()],
    [messages, new Map()],
  ])
  const itemsOf = (record: string) => records.get(record) ?? new Map<unknown, Fields>()
  const changes: { readonly record: string; readonly change: Fields }[] = []
  const tokens: string[] = []
  const refusals = new Map<string, number[]>()
  let socket: WebSocketRoute | undefined
  let [own, other, uniqueName] = ['', '', '']

  const tell = (change: Fields) =>
    socket?.send(frameOf({ method: 'notification', id: 'TM1', message_type: 'twilio.sync.event' }, change))

  const set = (record: string, key: unknown, item: Fields) => {
    const kind = record === messages ? 'list' : 'map'
    const event_type = `${kind}_item_${itemsOf(record).has(key) ? 'updated' : 'added'}`
    const about = { [`${kind}_sid`]: record, item_key: key, item_index: key, item_data: item }
    const change = { event_type, event: { id: changes.length + 1, date_created: new Date(), ...about } }
    itemsOf(record).set(key, item)
    changes.push({ record, change })
    tell(change)
  }
  const join = (identity: string, lastConsumedMessageIndex: unknown = null) =>
    set(roster, identity, { identity, lastConsumedMessageIndex, type: 'chat' })
  const write = (author: string, text: unknown, attributes: unknown = '{}') => {
    const index = itemsOf(messages).size
    set(messages, index, { sid: `IM${index}`, author, text, attributes, timestamp: new Date() })
    return { index }
  }

  const pageOf = (record: string, { From, Order, PageSize = 50 }: Fields) => {
    const all = [...itemsOf(record)].map(([key, data]) => ({ key, index: key, data, last_event_id: 0 }))
    if (Order === 'desc') all.reverse()
    const start = Math.max(
      0,
      all.findIndex(({ key }) => String(key) === From),
    )
    const end = start + Number(PageSize)
    return {
      items: all.slice(start, end),
      meta: { previous_token: start > 0 ? 'previous' : null, next_token: end < all.length ? 'next' : null },
    }
  }

  const conversation = {
    conversation_sid: 'CH1',
    status: 'joined',
    sync_objects: { conversation: 'CH1', messages, participants: roster },
  }
  const answerTo = (call: string, params: Fields, body: Fields): Fields => {
    const [, kind, record = ''] = /^GET \/(v3\/\w+|items)\/(.+)/.exec(call) ?? []
    if (kind === 'items') return pageOf(record, params)
    if (kind) {
      return {
        sid: record,
        last_event_id: changes.length,
        links: { items: `${api}/items/${record}` },
        data: { uniqueName, messages, roster },
        ...(params.Include ? { items: pageOf(record, {}).items } : {}),
      }
    }
    switch (call) {
      case 'GET /Client/v2/Configuration':
        return {
          identity: own,
          links: {
            my_conversations: `${api}/mine`,
            conversations: `${api}/all`,
            media_service: api,
            media_set_service: api,
          },
          options: {},
          sync_objects: { my_user_info: 'me', my_conversations: 'mine' },
        }
      case 'GET /mine':
        return { conversations: uniqueName ? [conversation] : [], meta: {} }
      case `GET /mine/${uniqueName}`:
        return { ...conversation, unique_name: uniqueName }
      case 'POST /mine/CH1':
        join(own, body.last_read_message_index)
        return {}
      case 'POST /all/CH1/Messages':
        return write(own, body.body, body.attributes)
      default:
        throw new Error(`Twilio is asked for ${call}.`)
    }
  }

  await page.routeWebSocket(/twilio/, (opened) => {
    socket = opened
    opened.onMessage((frame) => {
      const { body, header } = partsOf(Buffer.from(frame))
      const { http_request: request, id, method, token } = header
      if (method === 'reply' || method === 'close') return
      if (token) tokens.push(token)
      const call = request ? `${request.method} ${request.path}` : method
      const code = refusals.get(call)?.shift() ?? 200
      const status = { code, status: code === 200 ? 'OK' : 'REFUSED' }
      const reply = { method: 'reply', id, status: request ? { code: 200, status: 'OK' } : status }
      if (!request || code !== 200) {
        const given = method === 'init' && {
          continuation_token: 'next',
          capabilities: [],
          offline_storage: { ip_messaging: { storage_id: 'SI' } },
        }
        opened.send(frameOf({ ...reply, ...given, ...(request && { http_status: status }) }))
      } else if (call === 'POST /v4/Subscriptions') {
        const answer = { estimated_delivery_in_ms: 5000, max_batch_size: 100, ttl_in_s: 3600 }
        opened.send(frameOf({ ...reply, http_status: status }, answer))
        const { action, correlation_id, requests } = body
        for (const { last_event_id, object_sid } of requests) {
          // First come the changes that the client has missed.
          for (const { change, record } of changes.slice(last_event_id))
            if (record === object_sid) tell(change)
          const event = { object_sid, replay_status: 'completed', last_event_id: changes.length }
          const event_type = `subscription_${action === 'establish' ? 'established' : 'canceled'}`
          tell({ event_type, correlation_id, event })
        }
      } else {
        opened.send(frameOf({ ...reply, http_status: status }, answerTo(call, request.params, body)))
      }
    })
  })

  await page.route(/\/graphql/, async (route) => {
    const { operationName, variables } = route.request().postDataJSON() ?? {}
    if (operationName !== 'CreateTwilioChatChannel') return route.fallback()
    const response = await route.fetch()
    ;[own, other] = variables.publicIDs
    uniqueName = /"channelUniqueName":"([^"]+)/.exec(await response.text())?.[1] ?? ''
    for (let index = 1; index <= count; index++) write(other, `Message ${index}`)
    join(own)
    set('mine', 'CH1', { status: 'joined', channel: 'CH1', uniqueName })
    await route.fulfill({ response })
  })

  return {
    /** The origin to which the package connects. */
    origin: () => new URL(socket?.url() ?? '').origin,
    /** The access tokens that the package has sent. */
    tokens,
    joinOther: () => join(other),
    write: (text: string) => write(other, text),
    /** Sets the statuses of the next answers to a call, such as "init" or "POST /all/CH1/Messages". */
    refuse: (call: string, ...statuses: number[]) => void refusals.set(call, statuses),
    hasRefused: (call: string) => refusals.get(call)?.length === 0,
  }
}
