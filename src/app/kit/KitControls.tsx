import Box from '@mui/material/Box'
import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogTitle from '@mui/material/DialogTitle'
import Typography from '@mui/material/Typography'
import { useState } from 'react'
import { AgreementDialog } from '../../ui/controls/AgreementDialog'
import { Button } from '../../ui/controls/Button'
import { ButtonDarkSafe } from '../../ui/controls/ButtonDarkSafe'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { CenteredErrorMessage } from '../../ui/controls/CenteredErrorMessage'
import { Dialog } from '../../ui/controls/Dialog'
import { DoneNextButtonWrapper } from '../../ui/controls/DoneNextButtonWrapper'
import { ErrorText } from '../../ui/controls/ErrorText'
import { IconButton } from '../../ui/controls/IconButton'
import * as icons from '../../ui/controls/icons'
import { LinearProgressText } from '../../ui/controls/LinearProgressText'
import { LinkText } from '../../ui/controls/LinkText'
import { MessageWithButton } from '../../ui/controls/MessageWithButton'
import { MessageWithTwoButtons } from '../../ui/controls/MessageWithTwoButtons'
import { PageBackButton } from '../../ui/controls/PageBackButton'
import { PageExitButton } from '../../ui/controls/PageExitButton'
import { PageSaveButton } from '../../ui/controls/PageSaveButton'
import { PictureMark } from '../../ui/controls/PictureMark'
import { Spinner } from '../../ui/controls/Spinner'
import { SubmitButton } from '../../ui/controls/SubmitButton'
import { UserAvatar } from '../../ui/controls/UserAvatar'
import { KitSection } from './KitSection'

const names = ['Ana', 'Luis', 'Marisol', 'Tomás', 'Jun', 'Aïcha', 'Priya', 'Óscar', '']
const nothing = () => {}
const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 1.5 } as const

export function KitControls() {
  const [isOpen, setIsOpen] = useState(false)
  const [isAsking, setIsAsking] = useState(false)
  return (
    <>
      <KitSection title="Buttons">
        <SubmitButton>Send $25.00</SubmitButton>
        <Box sx={row}>
          <Button variant="contained">Contained</Button>
          <Button variant="outlined">Outlined</Button>
          <Button>Text</Button>
          <Button disabled variant="contained">
            Disabled
          </Button>
          <Button color="error" variant="outlined">
            Remove card
          </Button>
        </Box>
        <Box sx={row}>
          <ButtonLink to="/help">Link</ButtonLink>
          <PageSaveButton form="kit" />
          <DoneNextButtonWrapper />
        </Box>
        <Box sx={{ ...row, p: 1, pl: 2, borderRadius: '12px', color: '#fff', bgcolor: '#323232' }}>
          Transaction archived <ButtonDarkSafe>Undo</ButtonDarkSafe>
        </Box>
        <Typography>
          Money is late? <LinkText to="/help">Talk to us</LinkText> or read the{' '}
          <LinkText href="https://example.com/fees">fees</LinkText>.
        </Typography>
      </KitSection>
      <KitSection title="Icons">
        <Box sx={row}>
          <PageBackButton />
          <PageExitButton look="close" />
          <IconButton aria-label="Refresh">
            <icons.RefreshIcon />
          </IconButton>
          <IconButton aria-label="Refresh, not now" disabled>
            <icons.RefreshIcon />
          </IconButton>
        </Box>
        <Box sx={{ display: 'grid', gridTemplateColumns: 'repeat(auto-fill, 40px)', gap: 1, width: '100%' }}>
          {Object.entries(icons).map(([name, Icon]) => (
            <Icon key={name} sx={{ m: 1 }} titleAccess={name} />
          ))}
        </Box>
      </KitSection>
      <KitSection title="People">
        <Box sx={row}>
          {names.map((name) => (
            <UserAvatar key={name} firstName={name} />
          ))}
          <UserAvatar firstName="Ana" size={72} />
          <Box sx={{ position: 'relative' }}>
            <UserAvatar firstName="Luis" />
            <PictureMark Icon={icons.CheckIcon} bgcolor="success.main" title="Done" />
          </Box>
        </Box>
      </KitSection>
      <KitSection title="Waiting">
        <Spinner />
        <LinearProgressText text="Loading your contacts" value={40} />
      </KitSection>
      <KitSection title="Messages">
        <Button onClick={() => setIsOpen(true)} variant="outlined">
          Open dialog
        </Button>
        <Button onClick={() => setIsAsking(true)} variant="outlined">
          Ask for an agreement
        </Button>
        <ErrorText>You do not have enough money</ErrorText>
        <MessageWithButton
          icon={<icons.CheckIcon />}
          messageId="global.Transaction_archived"
          onClick={nothing}
        />
        <MessageWithTwoButtons
          errorText="That did not work. Try again."
          icon={<icons.ShieldIcon />}
          messageBody="Budget Buddy would like to see your balance."
          onClick1={nothing}
          onClick2={nothing}
        />
        <CenteredErrorMessage errorId="global.Feature_Currently_Unavailable" />
      </KitSection>
      <AgreementDialog
        countryCode="US"
        open={isAsking}
        onAgree={() => setIsAsking(false)}
        onCancel={() => setIsAsking(false)}
      />
      <Dialog closesBeside onBack={() => setIsOpen(false)} open={isOpen}>
        <DialogTitle>Remove this card?</DialogTitle>
        <DialogContent>
          Money on its way to the card still arrives. You can add the card again later.
        </DialogContent>
        <DialogActions>
          <Button color="info" onClick={() => setIsOpen(false)}>
            Keep
          </Button>
          <Button color="error" onClick={() => setIsOpen(false)} variant="contained">
            Remove
          </Button>
        </DialogActions>
      </Dialog>
    </>
  )
}
