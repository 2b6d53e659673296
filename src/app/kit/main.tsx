import { createRoot } from 'react-dom/client'
import { keepTyping } from '../../ui/forms/keepTyping'
import { KitProviders } from './KitProviders'

keepTyping()

const root = document.getElementById('app-root')
if (root) createRoot(root).render(<KitProviders />)
