import { componentByAppId } from './componentByAppId'
import { editionLogos, type LogoSource, tolvanaLogo } from './editionLogos'
import { lazyVectorPicture } from './lazyPicture'

const pictureOf = ({ height, load, width }: LogoSource) =>
  lazyVectorPicture(width, height, async () => (await load()).logo)

export const EditionLogoPicture = componentByAppId(
  Object.fromEntries(Object.entries(editionLogos).map(([appId, source]) => [appId, pictureOf(source)])),
  pictureOf(tolvanaLogo),
)
