declare module '*.graphql' {
  const document: import('graphql').DocumentNode
  export default document
}

declare module 'virtual:texts/*' {
  const texts: Readonly<Record<string, string>>
  export default texts
}
