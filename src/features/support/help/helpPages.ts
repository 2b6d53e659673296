/*
 * Defines the help pages by route, title and main component, each with a back button in the app
 * bar.
 */
import { PageBackButton } from '../../../ui/controls/PageBackButton'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'

export const helpPages: readonly PageDefinition[] = [
  {
    route: '/help',
    title: 'global.Help',
    // The component's module is requested only when this function is called. HelpMain links to the
    // routes of the entries below, so a changed route has to be changed there too.
    importMain: () => import('./HelpMain'),
    AppBarIconElementLeft: PageBackButton,
  },
  {
    route: '/help/browse-faqs',
    title: 'global.Browse Help FAQs',
    importMain: () => import('./HelpFaqsMain'),
    AppBarIconElementLeft: PageBackButton,
  },
  {
    route: '/help/howto-videos',
    title: 'global.How-To Videos',
    importMain: () => import('./HelpVideosMain'),
    AppBarIconElementLeft: PageBackButton,
  },
  {
    route: '/help/submit-ticket',
    title: 'global.Submit a Help Ticket',
    importMain: () => import('./HelpTicketMain'),
    AppBarIconElementLeft: PageBackButton,
  },
  {
    route: '/help/contact-us',
    title: 'global.Contact Us',
    importMain: () => import('./ContactUsMain'),
    AppBarIconElementLeft: PageBackButton,
  },
]
