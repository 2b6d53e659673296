import type { ImportMain, PageDefinition } from '../PageDefinition'
import type { Route } from '../Route'

/** Defines the pages of a flow's steps. They share one screen, so the flow keeps its state from step to step. */
export const stepsShownBy =
  (importMain: ImportMain, example?: PageDefinition['example']) =>
  (route: Route, title: PageDefinition['title']): PageDefinition => ({
    route,
    title,
    importMain,
    AppBar: null,
    example,
  })
