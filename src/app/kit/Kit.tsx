/*
 * Draws a page of sample controls under a bar that sets edition, language and submitting state.
 * The choice itself belongs to the parent: each control in the bar calls `onChoose` with a
 * complete new choice, and the page is drawn again from the `choice` that comes back. The
 * submitting flag also goes to the visit context, where the samples can read it. The address
 * decides, once at load, between the long list of people and the columns of sections.
 */
import Box from '@mui/material/Box'
import FormControlLabel from '@mui/material/FormControlLabel'
import Switch from '@mui/material/Switch'
import TextField from '@mui/material/TextField'
import Toolbar from '@mui/material/Toolbar'
import Typography from '@mui/material/Typography'
import { useEffect } from 'react'
import { languages } from '../../../contract/languages'
import { editions } from '../../../editions/editions'
import BottomNavigationBar from '../../app/chrome/BottomNavigationBar'
import { AppBarNotchedWrapper } from '../../ui/layout/AppBarNotchedWrapper'
import { PageMainContainer } from '../../ui/layout/PageMainContainer'
import { useMarkSubmitting } from '../../ui/pages/VisitContext'
import { KitAddress } from './KitAddress'
import { KitChoices } from './KitChoices'
import { KitControls } from './KitControls'
import { KitDevice } from './KitDevice'
import { KitDocument } from './KitDocument'
import { KitForm } from './KitForm'
import { KitLayout } from './KitLayout'
import { KitPeople } from './KitLists'
import { KitPdf } from './KitPdf'
import type { KitChoice } from './KitProviders'

/**
 * `onChoose` expects the whole choice, not just the changed part, which is why each handler
 * spreads the current one first.
 */
interface Props {
  readonly choice: KitChoice
  readonly onChoose: (choice: KitChoice) => void
}

/** "/kit.html?people" shows a long list that scrolls with the page. */
const showsPeople = new URLSearchParams(location.search).has('people')

/** Shows all shared controls in their different states, for developers. Only the development server has this page. */
export function Kit({ choice, onChoose }: Props) {
  const markSubmitting = useMarkSubmitting()
  // Runs after the render, because it changes state outside this component, and again only when
  // the flag or the function changes. The short arrow also hands React the result of
  // `markSubmitting` as the effect's cleanup.
  useEffect(() => markSubmitting(choice.isSubmitting), [choice.isSubmitting, markSubmitting])
  return (
    <>
      <AppBarNotchedWrapper position="sticky" sx={{ borderBottom: 1, borderColor: 'divider' }}>
        <Toolbar sx={{ flexWrap: 'wrap', gap: 2, py: 1.5 }}>
          <Typography component="h1" variant="h6">
            Kit
          </Typography>
          <Choice
            label="Edition"
            onChange={(edition) => onChoose({ ...choice, edition })}
            options={editions.map(({ name }) => name)}
            value={choice.edition}
          />
          <Choice
            label="Language"
            onChange={(locale) => onChoose({ ...choice, locale })}
            options={languages}
            value={choice.locale}
          />
          <FormControlLabel
            control={
              <Switch
                checked={choice.isSubmitting}
                onChange={(_, isSubmitting) => onChoose({ ...choice, isSubmitting })}
              />
            }
            label="Submitting"
          />
        </Toolbar>
      </AppBarNotchedWrapper>
      {showsPeople ? (
        <main>
          <PageMainContainer>
            <KitPeople />
          </PageMainContainer>
        </main>
      ) : (
        <Box
          component="main"
          sx={{
            columns: { md: 2, lg: 3 },
            columnGap: 3,
            maxWidth: 1280,
            mx: 'auto',
            p: { xs: 2, sm: 3 },
            pb: 12,
          }}
        >
          <KitControls />
          <KitForm />
          <KitChoices />
          <KitAddress />
          <KitLayout />
          <KitDocument />
          <KitPdf />
          <KitDevice />
        </Box>
      )}
      <BottomNavigationBar />
    </>
  )
}

/**
 * Options are plain strings that serve as key, label and value at once, so they must be unique and
 * `value` should be one of them.
 */
interface ChoiceProps {
  readonly label: string
  readonly onChange: (value: string) => void
  readonly options: readonly string[]
  readonly value: string
}

/**
 * `native` makes this a real `<select>`, which is why the children are plain `<option>` elements.
 * An option without a `value` attribute reports its text, so choosing "USD" would call `onChange`
 * with "USD". `Kit` may use this constant from further up because it renders only after the module
 * has loaded.
 */
const Choice = ({ label, onChange, options, value }: ChoiceProps) => (
  <TextField
    fullWidth={false}
    label={label}
    onChange={(event) => onChange(event.target.value)}
    select
    size="small"
    sx={{ minWidth: 130 }}
    slotProps={{ select: { native: true } }}
    value={value}
  >
    {options.map((option) => (
      <option key={option}>{option}</option>
    ))}
  </TextField>
)
