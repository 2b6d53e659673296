declare module '*.graphql' {
  const document: import('graphql').DocumentNode
  export default document
}

declare module 'virtual:texts/*' {
  const texts: Readonly<Record<string, string>>
  export default texts
}

declare module 'virtual:countries' {
  type Countries = readonly (readonly [string, import('./locale/addresses/countryTypes').Country])[]
  const countries: { readonly standard: Countries; readonly obrin: Countries }
  export default countries
}

declare module 'virtual:subdivisions/*' {
  const subdivisions: Readonly<Record<string, import('./locale/addresses/countryTypes').SubdivisionSource>>
  export default subdivisions
}

declare module 'iso-3166-2' {
  const source: {
    readonly data: Record<string, { name: string; sub: Record<string, { name: string; type: string }> }>
  }
  export default source
}
