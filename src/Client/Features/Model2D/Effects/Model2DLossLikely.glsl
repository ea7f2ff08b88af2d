// Somebody who is not quite there. The red of the colour says how few rows light up, its opacity how far they can be seen through.
#pass blend
uniform vec4 _SubColor;
uniform vec4 _SubTex_ST;
uniform float _Amount;

float random(float row) { return fract(sin(row * 91.345 + _SubTex_ST.z * 47.853) * 43758.5453); }

vec4 paint()
{
    // Torn in a few broad stripes, each by an amount of its own.
    float stripe = random(floor(uv.y * 14.0));
    float tear = _Amount * (stripe - 0.5) * step(0.45, random(floor(uv.y * 14.0) + 0.5));
    vec4 own = picture(uv + vec2(tear, 0.0));
    vec4 red = picture(uv + vec2(tear + _Amount * 0.12 + 0.0012, 0.0));

    float line = smoothstep(_SubColor.r, 1.0, random(floor(uv.y * 512.0)));
    vec3 color = vec3(red.r, own.gb);
    float grey = dot(color, vec3(0.299, 0.587, 0.114));
    color = mix(color, vec3(grey) * vec3(0.82, 0.95, 1.2), 0.35);
    color += line * line * 0.3 * vec3(_SubColor.r, 0.9, 1.0) * own.a;
    float there = _SubColor.a + 0.15 * line;
    return vec4(min(color, max(own.a, red.a)), max(own.a, red.a)) * there * tint();
}
