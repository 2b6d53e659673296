import { importWithRetry } from '../../core/services/importWithRetry'

/** The keys that the host and the message ids use for the estimator's warnings. */
const warningKeys: Readonly<Record<string, string>> = {
  straightRow: 'spatialRow',
  keyPattern: 'spatialPatterns',
  simpleRepeat: 'repeatsSingle',
  extendedRepeat: 'repeatsMultiple',
  sequences: 'sequences',
  recentYears: 'years',
  dates: 'date',
  topTen: 'top10',
  topHundred: 'top100',
  common: 'common',
  similarToCommon: 'similar',
  wordByItself: 'word',
  namesByThemselves: 'name',
  commonNames: 'nameCommon',
}

const loadEstimator = async () => {
  const [{ ZxcvbnFactory }, { adjacencyGraphs, dictionary }] = await Promise.all([
    import('@zxcvbn-ts/core'),
    import('@zxcvbn-ts/language-common'),
  ])
  return new ZxcvbnFactory({ dictionary, graphs: adjacencyGraphs })
}
let estimator: ReturnType<typeof loadEstimator> | undefined

/**
 * Returns why a password is weak, as a flag for `passwordWarnings`, or undefined if it is strong.
 * `passwordWarningSchema` decides whether this flag refuses the password.
 */
export const passwordWarningsOf = async (
  password: string,
): Promise<Readonly<Record<string, true>> | undefined> => {
  estimator ??= importWithRetry(loadEstimator)
  const { feedback, score } = (await estimator).check(password)
  return score < 3 ? { [warningKeys[feedback.warning ?? ''] ?? 'default']: true } : undefined
}
