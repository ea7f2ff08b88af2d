// A picture in which black becomes another colour. _Hides says what it does to what is behind: x hides it by its opacity, y by how light it
// is; with neither it only adds its light.
#pass blend
uniform vec4 _Dark;
uniform vec4 _Hides;

vec4 paint()
{
    vec4 it = picture(uv);
    vec3 light = tint().rgb * it.rgb + tint().a * _Dark.rgb * (it.a - it.rgb);
    return vec4(light, _Hides.x * it.a * tint().a + _Hides.y * max(light.r, max(light.g, light.b)));
}
