const sunCellular = [922, 923, 924, 925, 931, 932, 933, 934, 940, 941, 942, 943, 944, 973, 974]
const smart = [
  813, 908, 911, 913, 914, 919, 920, 921, 928, 929, 939, 946, 947, 949, 951, 961, 963, 968, 969, 970, 981,
  998, 999,
]
const talkNText = [907, 909, 910, 912, 918, 930, 938, 948, 950, 989]
const blockedPrefixes = new Set([...sunCellular, ...smart, ...talkNText])

/** The numbers of these three carriers are refused. */
export const isBlockedPhilippineNumber = (nationalNumber: string) =>
  blockedPrefixes.has(Number(nationalNumber.slice(0, 3)))
