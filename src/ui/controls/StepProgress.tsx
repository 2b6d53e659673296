import Box from '@mui/material/Box'

interface Props {
  readonly done: number
  readonly total: number
  /** The id of the element with the flow's name. */
  readonly labelledBy: string
}

/** Shows how many steps of a flow are done. */
export const StepProgress = ({ done, labelledBy, total }: Props) => (
  <Box
    aria-valuemax={total}
    aria-valuemin={0}
    aria-valuenow={done}
    aria-labelledby={labelledBy}
    role="progressbar"
    sx={{ display: 'flex', gap: 1 }}
  >
    {Array.from({ length: total }, (_, index) => (
      <Box
        // biome-ignore lint/suspicious/noArrayIndexKey: the segments are all alike.
        key={index}
        sx={{
          flex: 1,
          height: 4,
          borderRadius: 2,
          bgcolor: 'currentColor',
          opacity: index < done ? 1 : 0.25,
        }}
      />
    ))}
  </Box>
)
