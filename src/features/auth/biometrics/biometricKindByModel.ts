const faceModels = [10.3, 10.6, 11.2, 11.4, 11.6, 11.8, 12.1, 12.3, 12.5, 12.8, 13.1, 13.2, 13.3, 13.4]

/** The sensor of an iPhone that doesn't report it. For example, "iPhone11,2" has a camera for faces. */
export const biometricKindByModel = (model = 'iPhone0'): 'touch' | 'face' =>
  faceModels.includes(Number(model.replace('iPhone', '').replace(',', '.'))) ? 'face' : 'touch'
