// All lights of a layer in one picture: above their colours, below the turn in which each comes on. A light covers what it shines out of
// and adds itself to what lies around: bright colours cover, faint ones add.
uniform vec4 _Hour[4];
uniform float _Fog;

#pass blend
vec4 paint()
{
    vec3 light = picture(vec2(uv.x, 0.5 + uv.y * 0.5)).rgb;
    float turn = picture(vec2(uv.x, uv.y * 0.5)).r;
    float on = tint().a * smoothstep(turn - 0.004, turn + 0.016, _Hour[3].x);
    float strength = max(light.r, max(light.g, light.b));
    return vec4(light, strength * smoothstep(0.25, 0.8, strength)) * on * (1.0 - 0.45 * _Fog);
}
