// Blurs along one direction. _BlurSize is the standard deviation in texels, with one of its two numbers 0.
#pass opaque
uniform vec2 _BlurSize;

vec4 paint()
{
    vec2 texel = 1.0 / vec2(textureSize(_MainTex, 0));
    float deviation = max(_BlurSize.x, _BlurSize.y);
    vec2 direction = _BlurSize / max(deviation, 1e-6) * texel;
    vec4 sum = picture(uv);
    float weight = 1.0;

    // Two texels at a time: the filter of the texture mixes them when asked between them.
    for (float at = 1.0; at <= deviation * 3.0; at += 2.0)
    {
        float near = exp(-at * at / (2.0 * deviation * deviation));
        float far = exp(-(at + 1.0) * (at + 1.0) / (2.0 * deviation * deviation));
        vec2 offset = direction * (at + far / (near + far));
        sum += (picture(uv + offset) + picture(uv - offset)) * (near + far);
        weight += 2.0 * (near + far);
    }

    return sum / weight;
}
