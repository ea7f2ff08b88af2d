// The sail before the stage. Its light is painted, and goes down with the hall's; it shines on nothing.
#pass opaque solid
uniform float _VelmoAllLightIntensity;

vec4 paint()
{
    second = focus();
    third = vec4(0.0, 0.0, 0.0, 1.0);
    return vec4(picture(uv).rgb * _VelmoAllLightIntensity * 5.0, 1.0);
}
