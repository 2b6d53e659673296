/** Three numbers, and sometimes a pre-release, as in "6.1.0-beta.2". A pre-release is older than its release. */
const pattern = /^(\d+)\.(\d+)\.(\d+)(?:-([\w.-]+))?(?:\+[\w.-]+)?$/

const comparePreReleases = (a: string, b: string) => {
  const [left, right] = [a.split('.'), b.split('.')]
  for (let index = 0; index < Math.max(left.length, right.length); index += 1) {
    const [one, other] = [left[index], right[index]]
    if (one === other) continue
    if (one === undefined) return -1
    if (other === undefined) return 1
    const numbers = [one, other].map((text) => (/^\d+$/.test(text) ? Number(text) : Number.POSITIVE_INFINITY))
    return (numbers[0] ?? 0) - (numbers[1] ?? 0) || (one < other ? -1 : 1)
  }
  return 0
}

/** Whether `version` is older than `minimum`. False if one of them is not a valid version. */
export const isOlderVersion = (version: string, minimum: string) => {
  const [own, other] = [pattern.exec(version), pattern.exec(minimum)]
  if (!own || !other) return false
  for (const part of [1, 2, 3]) {
    const difference = Number(own[part]) - Number(other[part])
    if (difference !== 0) return difference < 0
  }
  const [ownPre, otherPre] = [own[4], other[4]]
  if (!ownPre || !otherPre) return Boolean(ownPre)
  return comparePreReleases(ownPre, otherPre) < 0
}
