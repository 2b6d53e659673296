import { DocumentTable, DocumentText } from '../../ui/layout/DocumentText'
import { KitSection } from './KitSection'

export const KitDocument = () => (
  <KitSection title="Document">
    <DocumentText lang="en">
      <h2>12. Errors</h2>
      <p>
        Tell us within 60 days. See clause D.12 and our <a href="#fees">fees</a>.
      </p>
      <ol>
        <li>Your name and account number.</li>
        <li>
          What went wrong:
          <ul>
            <li>the day,</li>
            <li>the amount.</li>
          </ul>
        </li>
      </ol>
      <h3 id="fees">Fees</h3>
      <DocumentTable label="Fees">
        <thead>
          <tr>
            <th scope="col">
              <strong>Fee</strong>
            </th>
            <th scope="col">
              <strong>Amount</strong>
            </th>
            <th scope="col">
              <strong>Details</strong>
            </th>
          </tr>
        </thead>
        <tbody>
          <tr>
            <td>Card purchase</td>
            <td>$0</td>
            <td>Charged by nobody, wherever the card is taken and whatever is bought with it.</td>
          </tr>
          <tr>
            <td>Paper check</td>
            <td>$1.50</td>
            <td>For each check.</td>
          </tr>
        </tbody>
      </DocumentTable>
    </DocumentText>
  </KitSection>
)
