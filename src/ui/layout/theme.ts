import { alpha, type Components, createTheme, type Theme } from '@mui/material/styles'
import type { EditionTheme } from '../../../contract/pageConfig'
import { isAndroid, isIos } from '../../app/services/shell'

declare module '@mui/material/styles' {
  interface SimplePaletteColorOptions {
    secondary?: string
  }
  interface PaletteColor {
    /** The set's companion colour, as in the edition's theme. */
    secondary?: string
  }
}

/** Fingers need this much, whatever the control looks like. */
const touchTargetPx = 44

const ink = '#1B2430'
const line = '#DFE4EA'
/** 3 to 1 against the page: the border is what shows where to type. */
export const fieldLine = '#868F9B'
/** The blue of links and plain actions, dark enough to be read at body size on every surface. */
const actionBlue = '#1A5FC4'

/** Soft and few: a surface is either on the page, above it, or floating. */
const shadowOf = (elevation: number) => {
  if (elevation === 0) return 'none'
  if (elevation < 4) return `0 1px 2px ${alpha(ink, 0.06)}, 0 2px 8px ${alpha(ink, 0.06)}`
  if (elevation < 12) return `0 2px 6px ${alpha(ink, 0.08)}, 0 8px 24px ${alpha(ink, 0.12)}`
  return `0 4px 12px ${alpha(ink, 0.1)}, 0 20px 48px ${alpha(ink, 0.2)}`
}

const components: Components<Theme> = {
  MuiCssBaseline: {
    styleOverrides: {
      'html, body': { height: '100%' },
      // The phone's keyboard lies over the page; so the page ends where the keyboard begins.
      '#app-root': { height: 'calc(100% - var(--keyboard-height, 0px))' },
      // Digits of one width keep columns of money straight and counters calm.
      body: { fontVariantNumeric: 'tabular-nums', overflowWrap: 'break-word' },
      'input, button, select, textarea': { fontVariantNumeric: 'inherit' },
    },
  },
  MuiButtonBase: {
    defaultProps: { disableRipple: isAndroid },
    styleOverrides: {
      root: ({ theme }) => ({
        '&.Mui-focusVisible': { outline: `3px solid ${theme.palette.info.main}`, outlineOffset: 2 },
      }),
    },
  },
  MuiButton: {
    defaultProps: { disableElevation: true, disableFocusRipple: true },
    styleOverrides: {
      root: ({ theme }) => ({
        minHeight: touchTargetPx,
        borderRadius: 12,
        paddingInline: 16,
        '& .MuiButton-loadingIndicator': { color: theme.palette.text.secondary },
        '& .MuiCircularProgress-circle': { strokeWidth: 5 },
      }),
      contained: {
        minHeight: 48,
        paddingInline: 24,
        // At work, not out of order: the button keeps its colour while it waits.
        '&.MuiButton-loading': {
          backgroundColor: 'var(--variant-containedBg)',
          '& .MuiButton-loadingIndicator': { color: 'var(--variant-containedColor)' },
        },
      },
      outlined: { minHeight: 48, paddingInline: 24 },
      sizeLarge: { minHeight: 52, fontSize: '1.0625rem' },
    },
  },
  MuiIconButton: {
    styleOverrides: { root: { minWidth: touchTargetPx, minHeight: touchTargetPx } },
  },
  MuiBottomNavigationAction: {
    styleOverrides: {
      // Five of them fit a screen of 320 px.
      root: { minWidth: 0, paddingInline: 4 },
      label: { fontSize: '0.75rem', '&.Mui-selected': { fontSize: '0.75rem', fontWeight: 600 } },
    },
  },
  MuiLink: {
    defaultProps: { color: 'info.main', underline: 'always' },
    styleOverrides: {
      root: ({ theme }) => ({
        fontWeight: 500,
        textUnderlineOffset: '0.2em',
        textDecorationColor: 'color-mix(in srgb, currentColor 35%, transparent)',
        '&:hover': { textDecorationColor: 'currentColor' },
        '&:focus-visible': {
          outline: `3px solid ${theme.palette.info.main}`,
          outlineOffset: 2,
          borderRadius: 4,
        },
      }),
    },
  },
  MuiTextField: { defaultProps: { fullWidth: true, variant: 'outlined' } },
  MuiOutlinedInput: {
    styleOverrides: {
      root: ({ theme }) => ({
        backgroundColor: theme.palette.background.paper,
        '&:not(.Mui-focused, .Mui-error):hover .MuiOutlinedInput-notchedOutline': {
          borderColor: theme.palette.text.secondary,
        },
      }),
      notchedOutline: { borderColor: fieldLine },
    },
  },
  // 1.75 px wide at this size.
  MuiCircularProgress: { defaultProps: { size: 29.75, thickness: 2.6 } },
  MuiFormHelperText: { styleOverrides: { root: { marginInline: 4, fontSize: '0.8125rem' } } },
  MuiPaper: { defaultProps: { elevation: 0 } },
  MuiCard: { defaultProps: { variant: 'outlined' }, styleOverrides: { root: { borderRadius: 16 } } },
  MuiAppBar: { defaultProps: { elevation: 0, color: 'transparent' } },
  MuiDialog: {
    styleOverrides: {
      root: { bottom: 'var(--keyboard-height, 0px)' },
      paper: { borderRadius: 20, margin: 16, width: 'calc(100% - 32px)' },
    },
  },
  MuiDialogTitle: { styleOverrides: { root: { padding: '24px 24px 8px' } } },
  MuiDialogActions: { styleOverrides: { root: { padding: '8px 16px 16px' } } },
  MuiListItemButton: { styleOverrides: { root: { minHeight: 56 } } },
  MuiMenuItem: { styleOverrides: { root: { minHeight: touchTargetPx } } },
  MuiTab: { styleOverrides: { root: { minHeight: 48 } } },
  MuiSnackbarContent: { styleOverrides: { root: { borderRadius: 12 } } },
}

/** The older format keeps a component's default props and its styles in two tables of their own. */
const componentsOf = ({ overrides = {}, props = {} }: EditionTheme) =>
  Object.fromEntries(
    [...new Set([...Object.keys(props), ...Object.keys(overrides)])].map((name) => [
      name,
      { defaultProps: props[name], styleOverrides: overrides[name] },
    ]),
  )

/** The look of an edition: one calm base with the edition's colours and settings laid over it. */
export function makeTheme(edition: EditionTheme): Theme {
  const { disabledColor, ...colours } = edition.palette
  const theme = createTheme(
    {
      shape: { borderRadius: 12 },
      motion: { reducedMotion: 'system' },
      palette: {
        contrastThreshold: 4.5,
        background: { default: '#F5F7F9', paper: '#FFFFFF' },
        divider: line,
        error: { main: '#C0271D' },
        info: { main: actionBlue },
        success: { main: '#1E7A45' },
        warning: { main: '#9A5B00' },
        text: {
          primary: ink,
          secondary: '#566171',
          // iOS draws disabled fields paler than their colour says.
          disabled: isIos ? 'rgba(0, 0, 0, 0.75)' : (disabledColor ?? '#7C8694'),
        },
        ...colours,
      },
      typography: {
        fontFamily:
          'system-ui, -apple-system, "Segoe UI", Roboto, "Noto Sans", "Helvetica Neue", Arial, sans-serif',
        h1: { fontSize: '2.25rem', fontWeight: 700, lineHeight: 1.15, letterSpacing: '-0.02em' },
        h2: { fontSize: '1.75rem', fontWeight: 700, lineHeight: 1.2, letterSpacing: '-0.015em' },
        h3: { fontSize: '1.5rem', fontWeight: 700, lineHeight: 1.25, letterSpacing: '-0.01em' },
        h4: { fontSize: '1.375rem', fontWeight: 700, lineHeight: 1.3, letterSpacing: '-0.01em' },
        h5: { fontSize: '1.25rem', fontWeight: 600, lineHeight: 1.35 },
        h6: { fontSize: '1.125rem', fontWeight: 600, lineHeight: 1.4 },
        subtitle1: { fontWeight: 600, lineHeight: 1.5 },
        subtitle2: { fontWeight: 600 },
        button: { fontSize: '1rem', fontWeight: 600, lineHeight: 1.25, textTransform: 'none' },
      },
      components,
    },
    { typography: edition.typography, components: componentsOf(edition) },
  )
  theme.shadows = theme.shadows.map((_, elevation) => shadowOf(elevation)) as Theme['shadows']
  return theme
}
