/** Stands in the place of polyfills that no supported browser needs. */
export {}
