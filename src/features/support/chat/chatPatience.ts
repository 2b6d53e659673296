/** In ms, for each attempt of a call. While a call hangs, the chat sends and loads nothing else. */
export const chatPatience = 10_000
