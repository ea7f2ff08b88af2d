// The band about the closed ring. Its picture goes around, and can be read from within as well. It fades when the ring opens, and before the eyes of
// whoever stands behind it.
#pass blend solid
uniform float _ScrollSpeed; // Rounds in a hundred seconds.
uniform float _LocalTime;
uniform float _BandAlpha;
uniform float _VelmoAllLightIntensity;

vec4 paint()
{
    float along = gl_FrontFacing ? uv.x : -uv.x, seen = _BandAlpha * smoothstep(1.6, 2.6, 1.0 / gl_FragCoord.w);
    vec3 light = picture(vec2(fract(along + _LocalTime * _ScrollSpeed * 0.01), uv.y)).rgb;
    second = focus() * seen;
    third = vec4(light * 0.12 * seen, 0.0);
    return vec4(light * _VelmoAllLightIntensity * 1.05 * seen, 0.94 * seen);
}
