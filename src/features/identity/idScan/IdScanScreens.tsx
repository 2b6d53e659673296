import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { type ReactNode, useEffect } from 'react'
import type { IdScanProblem } from '../../../../contract/IdScanProblem'
import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { AddressCountrySelectField } from '../../../ui/addresses/AddressCountrySelectField'
import { Button } from '../../../ui/controls/Button'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { CheckCircleIcon, ErrorIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { MessageWithSpinner } from '../../../ui/controls/MessageWithSpinner'
import { MessageWithTwoButtons } from '../../../ui/controls/MessageWithTwoButtons'
import { PictureField } from '../../../ui/forms/PictureField'
import { SelectField } from '../../../ui/forms/SelectField'
import { recoverFocus } from '../../../ui/pages/focusOnArrival'
import type { Path } from '../../../ui/pages/Path'
import { FaceDrawing, IdBackDrawing, IdFrontDrawing } from './drawings'
import { ID_SCAN_DOCUMENT_TYPES, ID_SCAN_STATUS as STATUS } from './IdScan'
import { longestPictureSide } from './pictureProblem'
import type { IdScanFlow, PictureKey } from './useIdScan'

interface Props {
  readonly flow: IdScanFlow
  /** The page after the scan, whether or not the document was verified. */
  readonly nextPath: Path
  readonly onContinue: () => void
}

/** The screen for the current status of the scan. */
export function IdScanScreen(props: Props) {
  const { flow, nextPath } = props
  const { errorMsg, status } = flow.idScan
  // biome-ignore lint/correctness/useExhaustiveDependencies: each status is another screen, without the pressed button
  useEffect(() => recoverFocus(), [status])
  switch (status) {
    case STATUS.ID_GENERAL_INSTRUCTION:
      return (
        <Instruction
          drawing={<IdFrontDrawing />}
          textIds={['More_Documentation_Message', 'More_Documentation_Note']}
        >
          <Button variant="contained" onClick={flow.proceed}>
            <FormattedMessage id="Submit_ID_Photos" />
          </Button>
        </Instruction>
      )
    case STATUS.ID_TYPE_SELECT:
      return <IdTypeSelect {...props} />
    case STATUS.ID_UPLOAD_INSTRUCTION:
      return <Instruction drawing={<IdFrontDrawing />} textIds={['IDScan_Instruction', 'IDScan_Note']} />
    case STATUS.ID_FRONT_UPLOAD:
      return <PictureUpload key={status} flow={flow} pictureKey="frontScan" />
    case STATUS.ID_BACK_UPLOAD:
      return <PictureUpload key={status} flow={flow} pictureKey="backScan" />
    case STATUS.ID_FACE_INSTRUCTION:
      return <Instruction drawing={<FaceDrawing />} textIds={['Signup_FaceScan_Prompt']} />
    case STATUS.ID_FACE_UPLOAD:
      return <PictureUpload key={status} flow={flow} pictureKey="faceScan" />
    case STATUS.AWAITING_IDOLOGY_CONFIRM:
      return <MessageWithSpinner messageId="Obtaining_ID_Results" />
    case STATUS.SUCCESS:
      return (
        <MessagePanel
          icon={<CheckCircleIcon />}
          actions={
            <ButtonLink to={nextPath} variant="contained">
              <FormattedMessage id="global.OK" />
            </ButtonLink>
          }
        >
          <FormattedMessage id="Verified_the_ID" />
        </MessagePanel>
      )
    default:
      return (
        <MessageWithTwoButtons
          icon={<ErrorIcon />}
          messageBody={<FormattedMessage id={failureTextId(status, errorMsg)} />}
          labelId1="global.Retry"
          onClick1={flow.retry}
          labelId2="global.Continue"
          onClick2={props.onContinue}
        />
      )
  }
}

const problemTextIds: Readonly<Record<string, MessageId>> = {
  'Barcode Not Detected': 'BARCODE_NOT_DETECTED',
  'Document Too Small': 'Your_ID_DOCUMENT_TOO_SMALL',
  'Image Too Small': 'Your_ID_IMAGE_TOO_SMALL',
  'Document Border Too Small': 'Your_ID_DOCUMENT_BORDER_TOO_SMALL',
  'Document Missing Four Corners': 'Your_ID_DOCUMENT_BORDER_TOO_SMALL',
  'Face Image Not Detected': 'FACE_IMAGE_NOT_DETECTED',
} satisfies Record<IdScanProblem, MessageId>

const failureTextId = (status: number, errorMsg: string) => {
  if (status === STATUS.FAILURE) return 'Your_ID_Upload_Has_Been_Rejected'
  if (status === STATUS.COUNTRYCODE_MISMATCH) return 'Countrycode_Mismatch'
  const problem = status === STATUS.IMG_ERR ? problemTextIds[errorMsg] : undefined
  return problem ?? 'Your_ID_Upload_Has_Encountered_An_Issue'
}

interface InstructionProps {
  readonly drawing: ReactNode
  readonly textIds: readonly MessageId[]
  readonly children?: ReactNode
}

const Instruction = ({ children, drawing, textIds }: InstructionProps) => (
  <Stack sx={{ alignItems: 'center', gap: 2, py: 3, textAlign: 'center' }}>
    {drawing}
    <Stack data-message sx={{ gap: 2 }}>
      {textIds.map((id) => (
        <Typography key={id}>
          <FormattedMessage id={id} />
        </Typography>
      ))}
    </Stack>
    {children}
  </Stack>
)

function IdTypeSelect({ flow: { change, idScan } }: Props) {
  const formatMessage = useFormatMessage()
  const isMexican = idScan.documentCountry === 'MX'
  const options = ID_SCAN_DOCUMENT_TYPES.filter((type) => !isMexican || type !== 'driverLicense').map(
    (type) => ({
      value: type,
      label: formatMessage(`userIdType.${isMexican && type === 'idCard' ? 'INECard' : type}`),
    }),
  )
  return (
    <Stack data-message sx={{ gap: 1.5 }}>
      <AddressCountrySelectField
        name="documentCountryIssuer"
        label="ID_Issuing_Country"
        value={idScan.documentCountry}
        onChange={(documentCountry) =>
          change({ documentCountry, ...(documentCountry === 'MX' && { documentType: 'idCard' }) })
        }
      />
      <SelectField
        name="id-type"
        label="User_ID_Type"
        options={options}
        value={idScan.documentType}
        onChange={(documentType) => documentType && change({ documentType })}
      />
    </Stack>
  )
}

const uploads = {
  frontScan: { Drawing: IdFrontDrawing, id: 'upload-front-id', textId: 'Upload_Front_of_ID' },
  backScan: { Drawing: IdBackDrawing, id: 'upload-back-id', textId: 'Upload_Back_of_ID' },
  faceScan: { Drawing: FaceDrawing, id: 'upload-face', textId: 'Upload_Selfie' },
} as const

function PictureUpload({ flow, pictureKey }: { readonly flow: IdScanFlow; readonly pictureKey: PictureKey }) {
  const { Drawing, id, textId } = uploads[pictureKey]
  const { imgError, [pictureKey]: picture } = flow.idScan
  return (
    <PictureField
      name={id}
      label={textId}
      drawing={<Drawing />}
      maxSide={longestPictureSide}
      value={picture}
      errorText={imgError && <FormattedMessage id={imgError} />}
      onChange={(_, chosen) => flow.choosePicture(pictureKey, chosen)}
    />
  )
}
