export const westernUnionSite = 'westernunion.example'
