// Everything in an area was painted in plain light. One global value gives it the hour's:
// [0] multiplies what is bright, [1] what is dark, [2] is the colour of the air, [3] how many lights are on and how strong lamps shine.
uniform vec4 _Hour[4];

// The area's lower left corner on the screen, in pixels, and its size there; then the picture of all lamps.
uniform vec4 _LampArea;
uniform sampler2D _Lamps;

// The air before a layer, and whether it stands too far away for lamps.
uniform float _Fog;
uniform float _IsFar;

// How much plain light is left whatever the hour: people keep their faces at night.
uniform float _PlainLight;

#pass blend
vec4 paint()
{
    vec4 plain = picture(uv);
    float bright = dot(plain.rgb, vec3(0.3, 0.55, 0.15)) / max(plain.a, 0.004);
    vec3 light = mix(_Hour[1].rgb, _Hour[0].rgb, smoothstep(0.15, 0.9, bright));
    light = mix(light, vec3(1.0), _PlainLight);
    if (_IsFar < 0.5 && _Hour[3].x > 0.0)
    {
        // Above lies the light, below the turn in which it comes on.
        vec2 at = (gl_FragCoord.xy - _LampArea.xy) / _LampArea.zw;
        float turn = texture(_Lamps, vec2(at.x, at.y * 0.5)).r;
        vec3 lamp = texture(_Lamps, vec2(at.x, 0.5 + at.y * 0.5)).rgb * smoothstep(turn - 0.02, turn + 0.03, _Hour[3].x) * _Hour[3].y;
        // It takes the place of the night instead of adding to it: else blue and orange make white.
        light = light * (1.0 - 0.8 * lamp.r) + lamp * 1.22;
    }
    vec3 lit = mix(plain.rgb * light, _Hour[2].rgb * plain.a, _Fog * _Hour[2].a);
    return vec4(lit, plain.a) * tint();
}
