// Something that shines evenly in a colour of its own; see the component of the same name.
#pass opaque solid front
uniform vec4 _Color;
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoAllLightIntensity;

vec4 paint()
{
    vec3 light = color.rgb * (0.12 + _Color.rgb * _VelmoGlowLightIntensity) * _VelmoAllLightIntensity;
    second = focus();
    third = vec4(light * 0.6, 1.0);
    return vec4(light, 1.0);
}
