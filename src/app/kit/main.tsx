import { createRoot } from 'react-dom/client'
import { KitProviders } from './KitProviders'

const root = document.getElementById('app-root')
if (root) createRoot(root).render(<KitProviders />)
