/** The identity check's reason why it can't read a picture. */
export type IdScanProblem =
  | 'Barcode Not Detected'
  | 'Document Too Small'
  | 'Image Too Small'
  | 'Document Border Too Small'
  | 'Document Missing Four Corners'
  | 'Face Image Not Detected'
