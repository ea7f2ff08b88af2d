// A glow in three steps. In both meshes the first quad clears the target and the others add their light: uv1.y tells them apart.

// 0: a picture, copied to its places on a sheet. uv1.x says how often it is halved.
#pass blend
vec4 paint() { return vec4(textureLod(_MainTex, uv, uv1.x).rgb * uv1.y, 1.0 - uv1.y); }

// 1: the whole sheet, blurred one way. Each step mixes two texels; no step leaves the margin around a copy.
#pass opaque
uniform vec4 _Vector;
vec4 paint()
{
    vec2 texel = _Vector.xy / vec2(textureSize(_MainTex, 0));
    vec4 sum = picture(uv) * 0.1818;
    sum += (picture(uv + texel * 1.423) + picture(uv - texel * 1.423)) * 0.2843;
    sum += (picture(uv + texel * 3.327) + picture(uv - texel * 3.327)) * 0.1066;
    sum += (picture(uv + texel * 5.243) + picture(uv - texel * 5.243)) * 0.0182;
    return sum;
}

// 2: all copies over one another, the wider ones stronger. Small lights fade as they widen, so all together count more than once.
#pass blend
uniform float _Intensity;
uniform float _Scatter;
uniform float _ScatterWeight;
vec4 paint()
{
    float strength = 0.35 * _Intensity * _ScatterWeight * pow(_Scatter, uv1.x);
    return vec4(picture(uv).rgb * strength * (1.0 - uv1.y), uv1.y);
}
