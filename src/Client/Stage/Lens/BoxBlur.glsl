vec4 around(vec2 texels)
{
    vec2 by = texels / vec2(textureSize(_MainTex, 0));
    return (picture(uv + by) + picture(uv - by) + picture(uv + vec2(by.x, -by.y)) + picture(uv + vec2(-by.x, by.y))) * 0.25;
}

// 0: half as large.
#pass opaque
vec4 paint() { return around(vec2(1.0)); }

// 1: twice as large.
#pass opaque
vec4 paint() { return around(vec2(0.5)); }
