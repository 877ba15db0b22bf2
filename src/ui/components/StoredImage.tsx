import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useSignedAddress } from '#/session/useSignedAddress'
import { Image, type ImageProps } from './Image'

/** A picture that may lie in the club's storage, which asks for the session's token. */
export const StoredImage = (props: ImageProps) => {
  const uri = props.source?.uri
  const signed = useSignedAddress(uri)
  if (uri && !signed) return <View style={props.style as StyleProp<ViewStyle>} />
  return <Image {...props} source={{ ...props.source, uri: signed }} />
}
