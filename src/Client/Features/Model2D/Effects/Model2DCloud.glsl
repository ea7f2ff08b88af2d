// A cloud's shadow has no edge that one could see on somebody: it is a little deeper here than there.
#pass blend
uniform float _Shine;
uniform vec4 _SubColor;
uniform vec4 _SubTex_ST;

float wave(vec2 at) { return 0.5 + 0.25 * (sin(at.x * 2.1 + sin(at.y * 1.7)) + sin(at.y * 1.3 + sin(at.x * 2.9))); }

vec4 paint()
{
    vec4 own = picture(uv);
    float depth = _SubColor.a * (0.6 + 0.6 * wave((uv + _SubTex_ST.zw) * 3.0));
    vec3 shaded = own.rgb * mix(vec3(1.0 + _Shine), _SubColor.rgb, depth);
    return vec4(min(shaded, own.a), own.a) * tint();
}
