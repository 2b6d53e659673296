import { createRoot } from 'react-dom/client'
import { KitProviders } from './KitProviders'

const root = document.getElementById('root')
if (root) createRoot(root).render(<KitProviders />)
