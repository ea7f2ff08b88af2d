// Shows a picture up to a slanted edge, which _Weight takes from nothing (0) to all of it (1).
#pass blend
uniform float _Weight;

vec4 paint()
{
    float at = uv.x * 0.85 + uv.y * 0.15;
    return picture(uv) * tint() * smoothstep(at - 0.06, at + 0.06, _Weight * 1.12 - 0.06);
}
