import { easing } from '../../layout/theme'

const timing = { duration: 320, easing }

const isCalm = () => matchMedia('(prefers-reduced-motion: reduce)').matches

/** Copies an element that is about to disappear, for its animation. The user can't use the copy. */
export const pictureOf = (element: HTMLElement) => {
  if (isCalm()) return null
  const { height, left, top, width } = element.getBoundingClientRect()
  const picture = element.cloneNode(true) as HTMLElement
  picture.inert = true
  for (const part of picture.querySelectorAll('[id]')) part.removeAttribute('id')
  Object.assign(picture.style, {
    position: 'fixed',
    zIndex: 1200,
    backgroundColor: getComputedStyle(document.body).backgroundColor,
    left: `${left}px`,
    top: `${top}px`,
    width: `${width}px`,
    height: `${height}px`,
  })
  return { picture, scrollTop: element.scrollTop }
}

export type Picture = ReturnType<typeof pictureOf>

/** Slides an element in from a position such as "100% 0". */
export const moveIn = (element: HTMLElement, from: string) => {
  if (!isCalm()) element.animate({ translate: [from, '0 0'] }, timing)
}

/** Shows the copy while it slides out. */
export const moveOut = (shown: Picture, to: string) => {
  if (!shown) return
  const { picture, scrollTop } = shown
  document.body.append(picture)
  picture.scrollTop = scrollTop
  picture.animate({ translate: ['0 0', to] }, timing).onfinish = () => picture.remove()
}
