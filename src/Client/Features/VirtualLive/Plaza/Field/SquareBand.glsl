// The band about the closed ring. Its picture goes around, and it fades when the ring opens.
#pass blend solid
uniform float _ScrollSpeed; // Rounds in a hundred seconds.
uniform float _LocalTime;
uniform float _BandAlpha;
uniform float _VelmoAllLightIntensity;

vec4 paint()
{
    vec3 light = picture(vec2(fract(uv.x + _LocalTime * _ScrollSpeed * 0.01), uv.y)).rgb;
    second = focus() * _BandAlpha;
    third = vec4(light * 0.12 * _BandAlpha, 0.0);
    return vec4(light * _VelmoAllLightIntensity * 1.05, 0.94 * _BandAlpha);
}
