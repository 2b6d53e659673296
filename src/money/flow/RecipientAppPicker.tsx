import FormControlLabel from '@mui/material/FormControlLabel'
import FormLabel from '@mui/material/FormLabel'
import Radio from '@mui/material/Radio'
import RadioGroup from '@mui/material/RadioGroup'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useContext, useEffect, useId, useState } from 'react'
import { MetadataContext } from '../../app/contexts/contexts'
import { useStore } from '../../app/contexts/useStore'
import type { Recipient } from '../../contacts/find/Recipient'
import { AppIconAndName } from '../../locale/editions/AppIconAndName'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import type { Path } from '../../ui/pages/Path'
import { Redirect, useLocation } from '../../ui/pages/router'
import { RecipientInput } from './RecipientInput'

interface Props {
  /** "Send To" or "Request From". */
  readonly formLabelId: string
  /** Asks whether the one person who was found in another edition is meant. */
  readonly confirmationLabelId: string
  /** Where somebody else can be named, when none of these is meant. */
  readonly userRoute: Path
}

/** The running edition stands first. */
const orderedBy = (appId: number, candidates: readonly Recipient[]) => [
  ...candidates.filter(({ appID }) => appID === appId),
  ...candidates.filter(({ appID }) => appID !== appId),
]

/** Lets the user say in which edition the other person is meant. */
export function RecipientAppPicker({ confirmationLabelId, formLabelId, userRoute }: Props) {
  const { appId } = useContext(MetadataContext)
  const [, navigate] = useLocation()
  const store = useContext(RecipientInput)
  const { values } = useStore(store)
  const candidates = orderedBy(appId, values.counterPartyList)
  const [first] = candidates
  const isOnlyOne = candidates.length === 1
  const labelId = useId()

  useEffect(() => {
    if (first && !store.get().values.counterParty) store.setValues({ counterParty: first })
  }, [first, store])

  // The answer is seen for a moment before the question goes.
  const [isDeclined, setDeclined] = useState(false)
  useEffect(() => {
    if (!isDeclined) return
    const timer = setTimeout(() => navigate(userRoute, { replace: true }), 300)
    return () => clearTimeout(timer)
  }, [isDeclined, navigate, userRoute])
  if (!first) return <Redirect replace to={userRoute} />

  const choose = (counterParty: Recipient | null) => store.setValues({ counterParty })
  return (
    <Stack sx={{ gap: 2 }}>
      <Typography>
        <FormattedMessage id={isOnlyOne ? 'User_Found_In_Another_App' : 'User_Found_In_Multiple_Apps'} />
      </Typography>
      <Typography color="textSecondary" variant="body2">
        <FormattedMessage
          id={isOnlyOne ? 'Account_On_Other_App_Tooltip' : 'Multiple_Accounts_On_Other_Apps_Tooltip'}
        />
      </Typography>
      <FormLabel id={labelId}>
        <FormattedMessage
          id="global.{label}: {value}"
          values={{ label: <FormattedMessage id={formLabelId} />, value: <strong>{values.handle}</strong> }}
        />
      </FormLabel>
      {isOnlyOne ? (
        <>
          <AppIconAndName appID={first.appID} />
          <Typography id={`${labelId}question`}>
            <FormattedMessage id={confirmationLabelId} />
          </Typography>
          <RadioGroup
            aria-labelledby={`${labelId}question`}
            value={isDeclined ? 'NO' : 'YES'}
            onChange={(_, answer) => {
              setDeclined(answer === 'NO')
              choose(answer === 'YES' ? first : null)
            }}
          >
            <FormControlLabel value="YES" control={<Radio />} label={<FormattedMessage id="global.Yes" />} />
            <FormControlLabel value="NO" control={<Radio />} label={<FormattedMessage id="global.No" />} />
          </RadioGroup>
        </>
      ) : (
        <RadioGroup
          aria-labelledby={labelId}
          value={values.counterParty?.appID ?? first.appID}
          onChange={(_, appID) => choose(candidates.find((one) => String(one.appID) === appID) ?? null)}
        >
          {candidates.map(({ appID }) => (
            <FormControlLabel
              key={appID}
              value={appID}
              control={<Radio />}
              label={<AppIconAndName appID={appID} />}
            />
          ))}
        </RadioGroup>
      )}
    </Stack>
  )
}
