// The last picture of a hall.

// 0: what shines by itself, much smaller.
#pass opaque
vec4 paint()
{
    vec2 quarter = vec2(dFdx(uv.x), dFdy(uv.y)) * 0.25, other = vec2(quarter.x, -quarter.y);
    return (picture(uv + quarter) + picture(uv - quarter) + picture(uv + other) + picture(uv - other)) * 0.25;
}

// 1: with its glow. Together they never become more than white.
#pass opaque
uniform sampler2D _BrightnessTex;
vec4 paint()
{
    vec3 seen = min(picture(uv).rgb, 1.0), glow = texture(_BrightnessTex, uv).rgb;
    return vec4(seen + glow * (1.0 - seen), 1.0);
}
