/** Loads a picture, upright: the browser itself turns it as its camera noted. Fails when the file holds none. */
export const loadImage = async (source: Blob) => {
  const image = new Image()
  image.src = URL.createObjectURL(source)
  try {
    await image.decode()
    return image
  } finally {
    URL.revokeObjectURL(image.src)
  }
}
