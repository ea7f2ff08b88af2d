// From covering what is behind (0) to adding its light to it (1).
uniform float _Glow;
#pass blend
vec4 paint()
{
    vec4 color = picture(uv) * tint();
    return vec4(color.rgb, color.a * (1.0 - _Glow));
}
