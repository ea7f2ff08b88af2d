// Draws all colours of a picture towards one tone. Warm light may come in from its edges.
#pass blend
uniform vec4 _Monochhrome; // How much red, green and blue count.
uniform vec4 _ToneRatio;
uniform float _Influence;
uniform float _Light;

vec4 paint()
{
    vec4 own = picture(uv);
    vec3 tone = dot(own.rgb, _Monochhrome.rgb) * _ToneRatio.rgb;
    float far = length((uv - 0.5) * vec2(1.5, 1.2));
    vec3 changed = mix(mix(own.rgb, tone, _Influence), vec3(1.0, 0.96, 0.88) * own.a, _Light * smoothstep(0.42, 1.0, far));
    return vec4(min(changed, own.a), own.a);
}
