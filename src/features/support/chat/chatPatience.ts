/** In ms, for each attempt of a call: while one hangs, the chat sends and loads nothing else. */
export const chatPatience = 10_000
