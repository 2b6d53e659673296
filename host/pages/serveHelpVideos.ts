import { html } from 'hono/html'
import { contentPolicyFor } from '../../scripts/contentPolicy.ts'
import type { HostApp } from '../Host.ts'

/** The addresses of the how-to films that stand in for the real ones. */
export const helpVideosAt = (url: string) =>
  Array.from({ length: 7 }, (_, index) => new URL(`/help-videos/${index + 1}`, url).href)

/** Pages in the place of a video site, where the films would play. */
export const serveHelpVideos = (app: HostApp) =>
  app.get('/help-videos/:number{\\d}', (context) => {
    const page = String(videoPage(context.req.param('number')))
    return context.html(page, 200, {
      'content-security-policy': contentPolicyFor(page, context.req.header('host') ?? ''),
    })
  })

const videoPage = (number: string) =>
  html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>How-to video ${number}</title>
    <link rel="stylesheet" href="/control/pages.css">
  </head>
  <body>
    <h1>How-to video ${number}</h1>
    <p>This page stands in for the video site. HELP_VIDEOS names the addresses of the real films.</p>
  </body>
</html>`
