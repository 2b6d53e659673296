/** For content on the edition's full colour: the main button is white, the others have an outline. */
export const onColour = {
  color: 'primary.contrastText',
  '--focus-colour': '#FFFFFF',
  '& .MuiButton-contained': {
    color: 'primary.dark',
    bgcolor: 'common.white',
    '&:hover': { bgcolor: 'primary.secondary' },
    // The spinner replaces the text.
    '&.MuiButton-loading.MuiButton-loadingPositionCenter': { color: 'transparent' },
    '& .MuiButton-loadingIndicator': { color: 'primary.dark' },
  },
  '& .MuiButton-outlined': {
    border: '1.5px solid rgb(255 255 255 / 0.6)',
    color: 'inherit',
    bgcolor: 'transparent',
    '&:hover': { bgcolor: 'rgb(0 0 0 / 0.16)' },
  },
  '& .MuiButton-text': { color: 'inherit' },
  // Alerts have a light background of their own.
  '& .MuiAlert-root': {
    '--focus-colour': 'initial',
    '& .MuiButton-contained': {
      color: 'primary.contrastText',
      bgcolor: 'primary.main',
      '&:hover': { bgcolor: 'primary.dark' },
      '& .MuiButton-loadingIndicator': { color: 'primary.contrastText' },
    },
  },
} as const

/** The background of pills and tiles on the edition's colour. Black, so that white text stays readable. */
export const tileOnColour = 'rgb(0 0 0 / 0.16)'
