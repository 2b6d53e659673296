/** What the identity check says of a picture that it can't read. */
export type IdScanProblem =
  | 'Barcode Not Detected'
  | 'Document Too Small'
  | 'Image Too Small'
  | 'Document Border Too Small'
  | 'Document Missing Four Corners'
  | 'Face Image Not Detected'
