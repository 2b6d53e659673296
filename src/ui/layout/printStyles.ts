/** Any page on paper: black on white, all of what scrolls on a screen, and nothing to press. */
export const printStyles = {
  '@page': { margin: '12mm 16mm' },
  '@media print': {
    '*, *::before, *::after': {
      color: '#000 !important',
      background: 'none !important',
      boxShadow: 'none !important',
    },
    // Sizes that follow it shrink from those for a thumb to those for paper.
    html: { fontSize: '9.5pt' },
    'html, body, #app-root, :has(> main), main, main :has([data-step-content]), [data-step-content]': {
      display: 'block !important',
      height: 'auto !important',
      minHeight: '0 !important',
      overflow: 'visible !important',
    },
    // On a screen its rows have fixed places. Paper gets those that are there.
    '.long-list > div, .long-list > div > div': {
      contain: 'none !important',
      position: 'static !important',
      height: 'auto !important',
    },
    main: { padding: '0 !important' },
    'button, .MuiButton-root, .MuiIconButton-root, .MuiSnackbar-root, .MuiPopover-root': {
      display: 'none !important',
    },
    a: { textDecoration: 'none !important' },
    'h1, h2, h3': { breakAfter: 'avoid' },
    'li, section, tr': { breakInside: 'avoid' },
  },
} as const
