import { useApolloClient } from '@apollo/client/react'
import Box from '@mui/material/Box'
import { useContext, useState } from 'react'
import createChannel from '../../../../contract/documents/CreateTwilioChatChannel.graphql'
import { serverError } from '../../../../contract/ValidatedError'
import { UserContext } from '../../../core/contexts/contexts'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { FormStore } from '../../../ui/forms/FormStore'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { PageMainContainer } from '../../../ui/layout/PageMainContainer'
import { PageMainContainerWithBottomStepper } from '../../../ui/layout/PageMainContainerWithBottomStepper'
import { useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { VisitContext } from '../../../ui/pages/VisitContext'
import { noRecipient } from '../../contacts/find/Recipient'
import type { FoundUser } from '../../contacts/find/useFindUser'
import { UserHandlePicker } from '../../contacts/picker/UserHandlePicker'
import { withChat } from './withChat'

const formId = 'new-chat'

/** Asks for a person, and opens the conversation with them. */
function NewChatMain() {
  const client = useApolloClient()
  const { publicID } = useContext(UserContext)
  const visit = useContext(VisitContext)
  const [, navigate] = useLocation()
  const [values] = useState(() => new FormStore(noRecipient))

  const open = async ({ counterParty }: FoundUser): Promise<FormOutcome> => {
    if (!counterParty) return { kind: 'refused', error: serverError }
    const outcome = await outcomeOfMutation(client, {
      mutation: createChannel,
      variables: { publicIDs: [publicID, counterParty.publicID] },
    })
    if (outcome.kind !== 'done') return outcome
    const { channelUniqueName } = outcome.value.result ?? {}
    if (!channelUniqueName) return { kind: 'refused', error: serverError }
    const route = '/chat/channel/:channelUniqueName/:counterParty?'
    const name = values.get().values.contact?.name
    const path = expressRouteReverse(route, { channelUniqueName, counterParty: name })
    if (!visit.isLeft) navigate(path, { replace: true })
    return undefined
  }
  return (
    // Uses the height that the page leaves, so that the button stays visible below the list of people.
    <Box sx={{ position: 'relative', flexGrow: 1 }}>
      <Box sx={{ position: 'absolute', inset: 0 }}>
        <PageMainContainerWithBottomStepper stepNext={<StepperNextButton type="submit" form={formId} />}>
          <PageMainContainer>
            <UserHandlePicker
              id={formId}
              labelId="global.To"
              allowAcrossApps={false}
              ownHandleTextId="global.validation.chat.create.cannotMessageSelf.any.invalid"
              values={values}
              onFound={open}
            />
          </PageMainContainer>
        </PageMainContainerWithBottomStepper>
      </Box>
    </Box>
  )
}

export default withChat(NewChatMain)
