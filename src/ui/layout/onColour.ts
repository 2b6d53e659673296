/** For what stands on the edition's full colour: one white button, the others outlined, tiles a shade darker. */
export const onColour = {
  color: 'primary.contrastText',
  '--focus-colour': '#FFFFFF',
  '& .MuiButton-contained': {
    color: 'primary.dark',
    bgcolor: 'common.white',
    '&:hover': { bgcolor: 'primary.secondary' },
    // The spinner stands in the place of the words.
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
  // A notice brings a pale ground of its own.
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

/** The ground of pills and tiles there. Black, so that white text stays readable. */
export const tileOnColour = 'rgb(0 0 0 / 0.16)'
