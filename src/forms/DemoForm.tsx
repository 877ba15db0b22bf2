/*
 * Builds a form from a long list of field descriptors and keeps its data in local state, for
 * trying out `FormGenerator`. Each change arrives as a field name and a value and is written into
 * the data by `setFormDataInDepths`; when the form is done, `onSend` gets the data. The
 * descriptors include a nested name, a collapsed section, repeated items, and rules for one field
 * as well as for the whole form.
 */
import { useState } from 'react'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'
import type { FormDescriptors } from './FormDescriptor'
import { FormGenerator, type FormGeneratorProps } from './FormGenerator'
import { setFormDataInDepths } from './formValues'
import { isNumberInRange } from './validation'

/**
 * The value is the label in lower case: 'Hill City' becomes 'hill city'. Labels that differ only
 * in case would share a value.
 */
const toOptions = (labels: string[]) => labels.map((label) => ({ label, value: label.toLowerCase() }))
/**
 * Serves both as ready options and as the answer of the search promises, which resolve with the
 * same three clubs whatever was typed, so the searches need no server.
 */
const clubs = toOptions(['Harbour Town', 'Hill City', 'Lakeside'])

/** One field of every type, for tests alone. */
export const demoDescriptors: FormDescriptors = [
  { type: 'title', label: 'Player' },
  { type: 'text', name: 'name', label: 'Name', required: true },
  { type: 'email', name: 'contact.email', label: 'Email' },
  {
    type: 'number',
    name: 'weight',
    label: 'Weight',
    props: { step: 0.1 },
    validations: [(weight) => isNumberInRange(weight, 30, 200)],
  },
  { type: 'link', name: 'site', label: 'Website' },
  { type: 'duration', name: 'played', label: 'Played' },
  { type: 'password', name: 'password', label: 'Password' },
  { type: 'tel', name: 'phone', label: 'Phone' },
  {
    type: 'select',
    name: 'team',
    label: 'Team',
    required: true,
    props: { options: toOptions(['U17', 'U19', 'Women']), helperProps: { text: 'The team of this season' } },
  },
  { type: 'search-select', name: 'club', label: 'Club', props: { promise: async () => clubs, options: clubs } },
  { type: 'search-info', label: 'Look up a club', props: { promise: async () => clubs, onChange: () => undefined } },
  { type: 'title-icon-button', label: 'Dates', buttonIconName: 'information-outline', onPress: () => undefined },
  { type: 'date', name: 'birthDate', label: 'Birth date' },
  { type: 'time', name: 'pickUp', label: 'Pick-up' },
  { type: 'datetime', name: 'arrival', label: 'Arrival' },
  { type: 'days', name: 'days', label: 'Training days' },
  { type: 'range', name: 'holiday', label: 'Holiday' },
  { type: 'space' },
  { type: 'select-buttons', name: 'foot', label: 'Foot', props: { options: toOptions(['Left', 'Right']) } },
  { type: 'switch', name: 'captain', label: 'Captain' },
  { type: 'checkbox', name: 'consent', label: 'Consent given' },
  { type: 'color', name: 'color', label: 'Colour' },
  { type: 'file', name: 'picture', label: 'Picture' },
  { type: 'text-value', name: 'licence', label: 'Licence' },
  {
    type: 'custom-value',
    name: 'number',
    label: 'Shirt number',
    // Counts up from what is stored: an unset value counts as 0, so the first press stores 1 and
    // the next one 2.
    render: (value, onChange) => (
      <Button variant="outlined" onPress={() => onChange(Number(value ?? 0) + 1)}>{`Next: ${value ?? 0}`}</Button>
    ),
  },
  { type: 'autocomplete-address', name: 'address', label: 'Address' },
  { type: 'custom-info', component: <Typography sub>Parents are told by message.</Typography> },
  {
    type: 'section-collapse',
    id: 'health',
    label: 'Health',
    isCollaspedByDefault: true,
    descriptors: [
      {
        type: 'number',
        name: 'height',
        label: 'Height',
        props: { min: 0 },
        validations: [(height) => isNumberInRange(height, 50, 250)],
      },
    ],
  },
  {
    type: 'form-array',
    id: 'parents',
    name: 'parents',
    label: 'Parents',
    addLabel: 'Add a parent',
    maxItemsCount: 3,
    descriptors: [
      { type: 'text', name: 'parentName', label: 'Parent', required: true },
      { type: 'tel', name: 'parentPhone', label: 'Mobile' },
    ],
  },
  { type: 'textarea', name: 'note', label: 'Note' },
  { type: 'text', name: 'source', label: 'Source' },
  {
    type: 'validation',
    id: 'reachable',
    validations: [
      (data) => {
        // This rule gets the whole data, not one value, as it spans two fields: either a phone or
        // an email is enough. It returns undefined when satisfied and the message when not.
        // `contact` may be missing, hence the optional chaining.
        const { phone, contact } = data as { phone?: string; contact?: { email?: string } }
        return phone || contact?.email ? undefined : 'A phone number or an email is needed'
      },
    ],
  },
]

/**
 * These props are spread last on the generator, so a test can replace the descriptors, the data or
 * the handlers. Once `data` is passed in, the state kept here is no longer shown.
 */
type Props = Partial<FormGeneratorProps> & { start?: object; onSend?: (data: object) => void }

/** Keeps the data as the simplest owner does: what it sends is what it last rendered. */
export const DemoForm = ({ start = { contact: {} }, onSend, ...props }: Props) => {
  // `start` counts at the first render only. The updater function in `onFormChange` builds on the
  // latest state, so two changes in one event are both kept.
  const [data, setData] = useState(start)
  return (
    <FormGenerator
      descriptors={demoDescriptors}
      data={data}
      onFormChange={(name, value) => setData((current) => setFormDataInDepths(current, name, value))}
      onDone={() => onSend?.(data)}
      {...props}
    />
  )
}
