import type Forge from 'node-forge';
import 'node-forge/lib/pem';
import 'node-forge/lib/rsa';
import 'node-forge/lib/sha256';

// Each part of the library registers itself on this object. Its main file would add TLS, X.509 and the rest.
const { asn1, md, pem, pki, util }: typeof Forge = require('node-forge/lib/forge');

const base64Url = (bytes: string) => util.encode64(bytes).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');

/** A JSON Web Token with these claims, signed with an RSA key in PEM form. */
export function signedToken(claims: object, privateKey: string) {
  const [block] = pem.decode(privateKey);
  if (!block) throw new Error('The private key is empty');
  const key = pki.privateKeyFromAsn1(asn1.fromDer(block.body));
  const content = [{ alg: 'RS256', typ: 'JWT' }, claims]
    .map((part) => base64Url(util.encodeUtf8(JSON.stringify(part))))
    .join('.');
  return `${content}.${base64Url(key.sign(md.sha256.create().update(content)))}`;
}
