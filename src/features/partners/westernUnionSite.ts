/** Where the partner tells about itself. */
export const westernUnionSite = 'westernunion.example'
