// Puts the glow around the light and brings everything back below white without greying drawn colours.
#pass opaque
uniform sampler2D _Near;
uniform sampler2D _Middle;
uniform sampler2D _Far;
uniform float _White;
uniform float _Dark;
uniform float _Glow;
uniform vec4 _Rays;      // Where light streams from, how strongly, how far.

vec4 paint()
{
    vec3 light = picture(uv).rgb;
    light += _Glow * (0.16 * texture(_Near, uv).rgb + 0.20 * texture(_Middle, uv).rgb + 0.30 * texture(_Far, uv).rgb);
    float noise = fract(52.9829 * fract(dot(gl_FragCoord.xy, vec2(0.06711, 0.00584))));
    if (_Rays.z > 0.0)
    {
        vec3 stream = vec3(0.0);
        float weight = 1.0;
        vec2 way = (_Rays.xy - uv) * _Rays.w / 20.0, place = uv + way * noise;
        for (int i = 0; i < 20; i++)
        {
            stream += texture(_Near, place).rgb * weight;
            place += way;
            weight *= 0.93;
        }
        light += stream * _Rays.z / 12.0;
    }

    vec2 off = (uv - 0.5) * vec2(1.1, 0.9);
    light *= 1.0 - 0.55 * dot(off, off);
    light *= 1.0 - _Dark;
    // Light that is too strong for its colour spills into the others: towards white, as on film.
    float most = max(light.r, max(light.g, light.b));
    light += max(0.0, most - 1.0) * 0.28;
    vec3 over = max(light - 0.8, 0.0);
    light = min(light, vec3(0.8)) + 0.2 * over / (over + 0.2);
    // Less than a step of a colour hides the stripes of soft gradients.
    return vec4(mix(light, vec3(1.0), _White) + (noise - 0.5) / 255.0, 1.0);
}
