// Somebody made of light: one colour at every hour, fine lines, and a glow where they are bright.
#pass blend
uniform vec4 _SubColor;
uniform float _Line;

vec4 paint()
{
    vec4 own = picture(uv);
    float bright = dot(own.rgb, vec3(0.299, 0.587, 0.114));
    vec3 light = _SubColor.rgb * (0.35 * own.a + 0.95 * bright) + vec3(0.25) * bright * bright;
    float line = 0.5 + 0.5 * sin(uv.y * 1024.0 * 1.5708);
    float there = _SubColor.a * mix(1.0, _Line, line);
    return vec4(min(light, own.a), own.a) * there * tint().a;
}
