import Box from '@mui/material/Box'
import List from '@mui/material/List'
import ListItemAvatar from '@mui/material/ListItemAvatar'
import ListItemText from '@mui/material/ListItemText'
import Typography from '@mui/material/Typography'
import { type ReactNode, useState } from 'react'
import { Button } from '../../ui/controls/Button'
import { ArchiveIcon, ChevronRightIcon } from '../../ui/controls/icons'
import { RouteTabs } from '../../ui/controls/RouteTabs'
import { StepperBackButton } from '../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { UserAvatar } from '../../ui/controls/UserAvatar'
import { AppBarNotchedWrapper } from '../../ui/layout/AppBarNotchedWrapper'
import { AppBarToolbar } from '../../ui/layout/AppBarToolbar'
import { CollapsibleListItem } from '../../ui/layout/CollapsibleListItem'
import { DividerRow } from '../../ui/layout/DividerRow'
import { ErrorRow } from '../../ui/layout/ErrorRow'
import { LineRow } from '../../ui/layout/LineRow'
import { ListItemTappableLink } from '../../ui/layout/ListItemTappableLink'
import { PageMainContainer } from '../../ui/layout/PageMainContainer'
import { PageMainContainerWithBottomStepper } from '../../ui/layout/PageMainContainerWithBottomStepper'
import { RowsContainer } from '../../ui/layout/RowsContainer'
import { StepAppBar } from '../../ui/layout/StepAppBar'
import { StepCancelAction } from '../../ui/layout/StepCancelAction'
import { SwipeAway } from '../../ui/layout/SwipeAway'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'
import { KitConversation, KitPeople, KitPlaces } from './KitLists'

const nothing = () => {}

export function KitLayout() {
  const [step, setStep] = useState<'resting' | 'busy' | 'gone'>('resting')
  const [errorText, setErrorText] = useState('')
  const handleSwipeAway = () => {
    setStep('busy')
    setTimeout(() => setStep('gone'), 1500)
  }
  return (
    <>
      <KitFrame>
        <PageMainContainerWithBottomStepper
          appBar={
            <StepAppBar
              rightAction={<StepCancelAction onClick={nothing} />}
              title="global.Confirm Transfer"
            />
          }
          stepNext={<StepperNextButton onClick={() => setErrorText('You do not have enough money')} />}
          stepPrev={<StepperBackButton onClick={() => setErrorText('')} />}
        >
          <PageMainContainer>
            <RowsContainer>
              <ErrorRow errorText={errorText} />
              <LineRow left="To" right="Marisol Reyes Fuentes" />
              <LineRow left="Amount" right="$1,250.00" />
              <LineRow left="Fee" right="$4.99" />
              <DividerRow />
              <LineRow isMain left="Total" right="$1,254.99" />
            </RowsContainer>
          </PageMainContainer>
        </PageMainContainerWithBottomStepper>
      </KitFrame>
      <KitFrame>
        <List disablePadding>
          {['Marisol', 'Tomás'].map((name) => (
            <ListItemTappableLink key={name} to="/help">
              <ListItemAvatar>
                <UserAvatar firstName={name} />
              </ListItemAvatar>
              <ListItemText primary={name} secondary="Yesterday" />
              <ChevronRightIcon color="action" />
            </ListItemTappableLink>
          ))}
          <CollapsibleListItem
            nested={<Typography sx={{ p: 2 }}>Most transfers arrive within minutes.</Typography>}
          >
            When does my money arrive?
          </CollapsibleListItem>
        </List>
        <SwipeAway
          icon={<ArchiveIcon />}
          isBusy={step === 'busy'}
          isCollapsed={step === 'gone'}
          onSwipeAway={handleSwipeAway}
        >
          <LineRow left="Swipe this row away" right="−$25.00" sx={{ px: 2, py: 2 }} />
        </SwipeAway>
        {step === 'gone' && <Button onClick={() => setStep('resting')}>Undo</Button>}
      </KitFrame>
      <KitFrame>
        <AppBarNotchedWrapper>
          <AppBarToolbar>
            <Typography variant="h4">Activity</Typography>
          </AppBarToolbar>
          <RouteTabs tabs={tabs} />
        </AppBarNotchedWrapper>
        <Box sx={{ height: 420, overflowY: 'auto' }}>
          <KitPeople />
        </Box>
      </KitFrame>
      <KitFrame>
        <KitPlaces />
      </KitFrame>
      <KitFrame>
        <KitConversation />
      </KitFrame>
    </>
  )
}

const tabs = [
  { to: pageDashboardTransactionsAllRoute, textId: 'global.Money_All' },
  { to: '/help', textId: 'global.Money_In' },
  { to: '/help/contact-us', textId: 'global.Money_Out' },
] as const

const KitFrame = ({ children }: { readonly children: ReactNode }) => (
  <Box
    component="section"
    sx={{
      mb: 3,
      border: 1,
      borderColor: 'divider',
      borderRadius: '16px',
      overflow: 'hidden',
      breakInside: 'avoid',
      bgcolor: 'background.paper',
    }}
  >
    {children}
  </Box>
)
