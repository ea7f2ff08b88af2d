uniform float _BlurSize; // Texels between two that are mixed.

vec4 along(vec2 way)
{
    vec2 next = way * _BlurSize / vec2(textureSize(_MainTex, 0));
    return picture(uv) * 0.324 + (picture(uv + next) + picture(uv - next)) * 0.232
        + (picture(uv + 2.0 * next) + picture(uv - 2.0 * next)) * 0.0855 + (picture(uv + 3.0 * next) + picture(uv - 3.0 * next)) * 0.0205;
}

// 0: upwards.
#pass opaque
vec4 paint() { return along(vec2(0.0, 1.0)); }

// 1: sideways.
#pass opaque
vec4 paint() { return along(vec2(1.0, 0.0)); }

// 2: over what is there.
#pass blend
vec4 paint() { return picture(uv); }
