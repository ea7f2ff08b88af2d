// Sun through leaves. Each cell of a grid has one soft spot of light. Two grids lie over each other, the wind moves both, and where the leaves
// stand close fewer spots come through.
#pass blend
uniform float _Black;
uniform float _Shine;
uniform float _Weight;
uniform float _Size;
uniform float _Sway;
uniform vec4 _MaskTex_ST;

// Skin that is shaded with blue turns grey.
const vec3 SHADE = vec3(0.9, 1.0, 1.08), WARM_SHADE = vec3(1.1, 1.0, 0.97), SUN = vec3(1.0, 0.94, 0.72);

vec2 random(vec2 cell) { return fract(sin(vec2(dot(cell, vec2(127.1, 311.7)), dot(cell, vec2(269.5, 183.3)))) * 43758.5453); }

float spots(vec2 at)
{
    vec2 home = floor(at);
    float light = 0.0;
    for (int y = -1; y <= 1; y++)
    {
        for (int x = -1; x <= 1; x++)
        {
            vec2 cell = home + vec2(x, y), chance = random(cell);
            vec2 middle = cell + 0.2 + 0.6 * chance + 0.07 * sin(_Sway * (0.7 + chance.yx) + chance * 6.3);
            vec2 away = (at - middle) * vec2(1.0, 1.25 + 0.5 * chance.x);
            float size = 0.22 + 0.26 * chance.y;
            light = max(light, smoothstep(size, size * 0.2, length(away)));
        }
    }
    return light;
}

vec4 paint()
{
    vec4 own = picture(uv);
    vec2 at = (uv + _MaskTex_ST.zw) * vec2(1.5, 1.0) * _Size;
    float open = 0.62 + 0.38 * sin(at.x * 0.9 + 1.3 * sin(at.y * 0.6)) * sin(at.y * 0.8 + 0.7);
    float light = clamp(max(spots(at), 0.75 * spots(at * 1.8 + 4.3)) * open + _Weight, 0.0, 1.0);
    float warmth = clamp((own.r - own.b) / max(own.a, 0.01) * 3.0, 0.0, 1.0);
    vec3 lit = own.rgb * mix(_Black * mix(SHADE, WARM_SHADE, warmth), (1.0 + _Shine * 0.4) * SUN, light);
    return vec4(min(lit, own.a), own.a) * tint();
}
