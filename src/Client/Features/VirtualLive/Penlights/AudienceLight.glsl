// What hands hold: a grip that the place lights, and a tube that shines, white in its middle. A dim colour is a light that is off.
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoAllLightIntensity;
uniform vec4 _AudienceShade;
flat in vec3 shine;
in vec3 ahead;

#ifndef COPIES
uniform sampler2D _DitherTex;
uniform float _Alpha;
#endif

#pass opaque solid front
vec4 paint()
{
#ifndef COPIES
    if (_Alpha < texelFetch(_DitherTex, ivec2(gl_FragCoord.xy) & 7, 0).r + 0.004) discard;
#endif
    bool isTube = color.r > 0.3;
    vec3 air = pow(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, vec3(1.15, 1.25, 0.8)) * _VelmoAllLightIntensity * (1.0 - _AudienceShade.rgb);
    second = focus();
    if (!isTube) return vec4(picture(uv).rgb * air, 1.0);
    float strength = smoothstep(0.42, 0.6, max(shine.r, max(shine.g, shine.b)));
    float core = smoothstep(0.45, 0.95, abs(dot(normalize(normal), normalize(ahead))));
    third = vec4(shine * 0.55 * strength, 1.0);
    vec3 lit = mix(shine, vec3(1.0), (0.12 + 0.6 * core * core) * mix(0.45, 1.0, _AudienceShade.a));
    return vec4(mix(mix(shine, vec3(0.62, 0.66, 0.78), 0.5) * max(air, 0.35), lit, strength), 1.0);
}

#corners
flat out vec3 shine;
out vec3 ahead;

#ifdef COPIES
vec3 unpack(float it) { return vec3(floor(it / 65536.0), mod(floor(it / 256.0), 256.0), mod(it, 256.0)) / 255.0; }
#else
uniform vec4 _LightColor;
#endif

vec4 project(vec4 world)
{
#ifdef COPIES
    shine = unpack(cornerColor.a < 0.5 ? copyRow(2).x : copyRow(2).y);
#else
    shine = _LightColor.rgb;
#endif
    ahead = vec3(_ViewProjection[0][3], _ViewProjection[1][3], _ViewProjection[2][3]);
    return _ViewProjection * world;
}
