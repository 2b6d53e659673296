/** Prints any page: black on white, with everything that scrolls on the screen, and without buttons. */
export const printStyles = {
  '@page': { margin: '12mm 16mm' },
  '@media print': {
    '*, *::before, *::after': {
      color: '#000 !important',
      background: 'none !important',
      boxShadow: 'none !important',
    },
    // Sizes in rem depend on this one. On paper they can be smaller than for a thumb.
    html: { fontSize: '9.5pt' },
    'html, body, #app-root, :has(> main), main, main :has([data-step-content]), [data-step-content]': {
      display: 'block !important',
      height: 'auto !important',
      minHeight: '0 !important',
      overflow: 'visible !important',
    },
    // On the screen, the rows have fixed positions. Paper shows the rows that are rendered.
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
